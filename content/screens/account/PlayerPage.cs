using Quarv.Engine;
using static Quarv.Content.Kit;
using static Quarv.Engine.Build;

namespace Quarv.Content;

/// <summary>The card of somebody else. In the menu it is a page, over the road it stands beside what one drives on.</summary>
static class PlayerPage
{
    public static void BuildOn(SceneObject place)
    {
        ProfileView view = new();
        (MenuRotationController.Instance is null ? OnRoad(view) : new Page(view)).With(view).BuildOn(place);
    }

    /// <summary>It is made for one showing only.</summary>
    sealed class Page(ProfileView view) : MenuPage("Player", Card(view, who =>
        PlayerCard.Whole(who, PlayerCard.Poster(who))))
    {
        public override void Close()
        {
            Cues.Heard(Cue.Back);
            MenuRotationController.Instance?.CloseObject(Object);
            Object.Destroy();
        }
    }

    static Widget OnRoad(ProfileView view)
    {
        void Close() => view.Object.Destroy();
        return new RoadSide(Overlay(Card(view, who => PlayerCard.Poster(who)), At(1, 0, IconButton(Icons.Close, 44).Named("CloseCard").Does(Close)))
            .Sized(560, 600).With(new Back(Close)).With(new Opening { From = new(40, 0) }), Close);
    }

    static Widget Card(ProfileView view, Func<ProfileInfos, Widget> build) => Live(() => (view.Shown, view.IsUnknown), now =>
        now.Shown is { } who ? build(who)
        : now.IsUnknown ? Middle(Empty(Icons.Signal, "Nobody answers", "Look whether you are online, or try again in a moment.",
            Button("Try again", Icons.Restart).Does(view.AskAgain)))
        : Middle(Waits("Opening the profile")));
}
