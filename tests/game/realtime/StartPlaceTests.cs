using System.Numerics;
using Quarv.Content;
using Quarv.Engine;

namespace Quarv.Tests;

public class StartPlaceTests : WorldTest
{
    [Theory]
    [InlineData("""{"posx":10,"posy":0.8,"posz":-20,"rotx":0,"roty":1,"rotz":0,"rotw":0}""", true)]
    [InlineData("""{"posx":10,"posy":0.8,"posz":90000,"rotx":0,"roty":1,"rotz":0,"rotw":0}""", false)]
    [InlineData("""{"posx":"NaN","posy":0.8,"posz":-20,"rotx":0,"roty":1,"rotz":0,"rotw":0}""", false)]
    [InlineData("""{"posx":10,"posy":900,"posz":-20,"rotx":0,"roty":1,"rotz":0,"rotw":0}""", false)]
    [InlineData("""{"posx":10}""", false)]
    public void A_newcomer_takes_only_places_on_the_map(string told, bool isPlace)
    {
        var map = new SceneObject("World").Add(new WorldMap(Worlds.Of("ocean")));
        Assert.Equal(isPlace, Utils.FromJson<SpawnPointTransforms>(told)?.Read(map) is not null);
    }

    public static TheoryData<string> Scenes => [.. MapCatalogue.Scenes.Select(scene => scene.Name)];

    [Theory, MemberData(nameof(Scenes))]
    public void Ten_who_come_at_once_stand_near_each_other_and_never_in_one_place(string name)
    {
        var scene = MapCatalogue.Scenes.Single(scene => scene.Name == name);
        var map = new SceneObject("World").Add(new WorldMap(Worlds.Of(scene.World), scene.Region) { Begins = scene.Shows });
        var places = new SceneObject("Places").Add(new SpawnablePoint());
        var middle = SpawnablePoint.Meeting;
        Vector3[] cars = [.. Enumerable.Range(0, 10).Select(_ => places.GetRandomTransform(middle).Position)];
        // Villages have few bays.
        Assert.All(cars, car => Assert.InRange(Vector3.Distance(car, middle), 0, scene.World == "country" ? 900 : 300));
        Assert.All(cars.SelectMany((car, i) => cars.Skip(i + 1).Select(other => Vector3.Distance(car, other))), apart => Assert.True(apart > 8));
    }
}
