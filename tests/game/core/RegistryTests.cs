using Quarv.Engine;

namespace Quarv.Tests;

public class RegistryTests : WorldTest
{
    sealed class Scales : KelvoSerializedDictionary<string, int>;

    [Fact]
    public void A_table_is_rebuilt_from_its_two_lists_and_written_back_to_them()
    {
        var table = new Scales { KeyData = ["a", "b", "a", "left out"], ValueData = [1, 2, 3] };
        table.OnAfterDeserialize();
        Assert.Equal(2, table.Count);
        Assert.Equal((3, 2), (table["a"], table["b"]));

        table.Remove("a");
        table.OnBeforeSerialize();
        Assert.Equal(["b"], table.KeyData);
        Assert.Equal([2], table.ValueData);
    }

    [Fact]
    public void Objects_of_a_scene_find_each_other_by_key()
    {
        Assert.Null(ScriptManager.GetObject<SceneObject>("door"));
        new SceneObject("Registry").Add<ScriptManager>();
        SceneObject first = new("first"), second = new("second");
        var adder = new SceneObject("a").Add(new AddScriptManager { addScript = { ["door"] = first } });
        new SceneObject("b").Add(new AddScriptManager { addScript = { ["door"] = second } });
        Assert.Same(first, ScriptManager.GetObject<SceneObject>("door"));
        Assert.Null(ScriptManager.GetObject<ScriptManager>("door"));

        adder.Object.DestroyNow();
        Assert.Null(ScriptManager.GetObject<SceneObject>("door"));
    }
}
