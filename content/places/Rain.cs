using Quarv.Engine;

namespace Quarv.Content;

/// <summary>Showers over the maps whose row knows them.</summary>
sealed class Rain : CityPlace
{
    IReadOnlyList<Shelter> bridges = [];

    public override ModeType[] Modes => Always;

    public override void Prepare(WorldLayout world) => bridges = Winter.Bridges(world);

    public override void Build(SceneObject root, WorldMap map)
    {
        if (map.Rain == 0) return;
        var rain = root.AddChild("Rain");
        var drops = rain.Add(new Falling { Look = ParticleLook.Drop, Colour = Colours.Hex(0xC4D2E4, 0.7f), Side = 16, Speed = new(0.9f, -9.5f, 0.6f), Sway = 0,
            Size = 0.006f, Enabled = false });
        rain.Add(new Winter.DryCabin(drops, bridges));
        rain.Add(new RainController { Often = map.Rain, rainParticle = drops, Covers = bridges });
    }
}
