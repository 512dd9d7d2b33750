using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

/// <summary>Under the roof of a bus stop nobody needs an umbrella, and there is no room for one.</summary>
sealed class StopShelters : CityPlace
{
    public override ModeType[] Modes => Always;

    public override void Build(SceneObject root, WorldMap map) => root.AddChild("Stop shelters").Add(new Roofs());

    /// <summary>Whether an umbrella held there would touch the roof or its posts.</summary>
    public static bool Covers(in Matrix4x4 shelter, Vector3 place)
    {
        const float wide = 2.9f, deep = 1.6f, high = 2;
        var to = place - shelter.Translation;
        return MathF.Abs(to.Y) < high && MathF.Abs(Vector3.Dot(to, new(shelter.M11, shelter.M12, shelter.M13))) < wide
            && MathF.Abs(Vector3.Dot(to, new(shelter.M31, shelter.M32, shelter.M33))) < deep;
    }

    sealed class Roofs : Component
    {
        const float Every = 0.1f;

        Matrix4x4[] all = [];

        protected override void OnStarted()
        {
            if (Scenes.Find<Scenery>() is not { Model.Copies: var copies }) return;
            all = [.. from copy in copies where StopThings.IsShelter(copy.Model) select copy.Pose];
            if (all.Length > 0) After(0, Look, every: Every);
        }

        void Look()
        {
            if (Outside.Now != Outdoors.Rain) return;
            foreach (var walker in OnFoot.All)
                if (walker.Object.Get<PersonBody>() is { HoldsUmbrella: true } body)
                    body.IsSheltered = Array.Exists(all, shelter => Covers(shelter, walker.Object.Position));
        }
    }
}
