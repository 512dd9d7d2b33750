using Quarv.Engine;

namespace Quarv.Content;

/// <summary>The sounds of all screens. Of what happens at once, the most important is heard.</summary>
static class MenuCues
{
    static Cue? pending;

    public static void Apply() => Cues.Heard = cue =>
    {
        if (pending is null) MainThread.Post(Play);
        if (pending is null || cue > pending) pending = cue;
    };

    static void Play()
    {
        if (pending is { } cue) Sound.Play(Assets.Load<Clip>($"Sounds/menu/{cue.ToString().ToLowerInvariant()}"));
        pending = null;
    }
}
