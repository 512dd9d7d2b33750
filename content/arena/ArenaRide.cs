using Quarv.Engine;

namespace Quarv.Content;

/// <summary>Four cars on a platform in the evening sea, and rings of light that have room for fewer and fewer.</summary>
sealed class ArenaRide : RideMode
{
    public override string Scene => OBRManager.Scene;

    /// <summary>It has a clock.</summary>
    public override bool IsMatch => true;

    public override void Build(Scene scene)
    {
        scene.Add("Kind").Add(new OBRManager());
        Gameplay.AddDriving(scene);
        var places = Arena.In(WorldMap.Instance!.Layout)!;
        var deck = Platform.AddTo(scene, places.Centres[0].Y);
        Pose OnDeck(Pose place) => place with { Position = place.Position with { Y = deck } };
        var match = scene.Add("Match").Add(new OnlineBattleRoyaleSystem
        {
            Centres = [.. places.Centres.Select(centre => centre with { Y = deck })], positions = [.. places.Slots.Select(OnDeck)], Deck = deck,
        });
        Onlookers.AddTo(scene, match);
        SeaStands.AddTo(scene, match);
        scene.Add("Fall").Add(new FallFilm(match));
        scene.Add("Ring").Add(new RingOfLight(match));
        scene.Add("Pairs").Add(new CollisionPreventionSystem());
        scene.Add("NetworkManager").Add(new NetworkManager { BringsOwnCar = false });
        scene.Add("Way back").Add(new ReturnToLobby());
        scene.Add("Arena Display").Put(new Canvas(Depth.Mode, new ArenaDisplay(match).WhileDriving()) { KeysDrive = true });
        scene.Add("Arena Pages").Put(new Canvas(Depth.Page, new ArenaPages(match)));
    }
}
