using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

/// <summary>Rings over the roofs of its town every few minutes.</summary>
sealed class BellTower : CityPlace
{
    const float Height = 40;

    public override ModeType[] Modes => Always;

    public override void Build(SceneObject root, WorldMap map)
    {
        // All that stand in the world: one hears them beyond the border of a part.
        foreach (var tower in map.Plan.Anchors.Where(place => place.Kind is "Cathedral" or "Church"))
            new SceneObject("Bells", root) { Position = map.OnGround(tower.Position) + Vector3.UnitY * Height }.Add(new Ringing());
    }

    sealed class Ringing : Component
    {
        const float First = 12, Every = 240;

        protected override void OnCreated() =>
            Object.Add(new SoundSource { Clip = Assets.Load<Clip>("Sounds/place/bells"), Bus = Sound.Mixer.Ambience, Near = 70, Far = 900 });

        protected override void OnEnabled() => After(First, Ring, every: Every);
        protected override void OnDisabled() => Cancel(Ring);

        void Ring()
        {
            if (Object.Get<SoundSource>() is not { } bells) return;
            bells.Volume = Volumes.Street;
            bells.Play();
        }
    }
}
