using Quarv.Engine;

namespace Quarv.Content;

/// <summary>Horn and sirens of a car, by the names under which features find them.</summary>
static class CarSources
{
    public static void Build(SceneObject car, CarRow row)
    {
        Add(car, "RES", "horn/" + HornOf(row));
        string[] sirens = Sirens.SetOf(row.Id);
        for (int i = 0; i < sirens.Length; i++) Add(car, SirenSyncer.siren + (i + 1), "siren/" + sirens[i]);
    }

    static string HornOf(CarRow row) => row.Type switch
    {
        BodyType.Truck or BodyType.Bus => "truck",
        BodyType.Super or BodyType.Coupe or BodyType.Open or BodyType.Formula => "sport",
        BodyType.Hatch or BodyType.Snow => "compact",
        _ => "saloon",
    };

    static void Add(SceneObject car, string name, string clip) =>
        car.AddChild(name).Add(new SoundSource { Clip = Assets.Load<Clip>("Sounds/" + clip), Loops = true, Near = 10, Far = 220 });
}
