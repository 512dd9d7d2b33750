using Quarv.Engine;
using static Quarv.Content.Kit;

namespace Quarv.Content;

/// <summary>The name over each car of a shared street.</summary>
static class NameSign
{
    const int UnderDisplay = -10;
    const float AboveCar = 1.6f;

    public static void Build(SceneObject place)
    {
        if (place.Parent is not { } car || Rooms.ViewOf(car) is not { Owner: { } player } view) return;
        // He himself needs no mark.
        bool isMarked = !view.IsMine && Quarv.Players.IsGameMaster(player);
        var holder = place.AddChild("Name");
        holder.Put(new Canvas(UnderDisplay, NamePlate(
            isMarked ? $"[GameMaster] {player.Name}" : player.Name, player.Get<string>("clanName") ?? "", isMarked ? Colours.Gold : null).Over(car, AboveCar)));
        place.Add(new NameSyncer { nameHolder = holder });
    }
}
