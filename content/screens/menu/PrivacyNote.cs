using Quarv.Engine;
using static Quarv.Engine.Build;

namespace Quarv.Content;

/// <summary>Tells whoever plays for the first time where his progress is kept.</summary>
public sealed class PrivacyNote : Widget
{
    readonly SetDatabaseValue note = new();
    readonly Notice words;

    public PrivacyNote()
    {
        words = new("Privacy", "Your progress", "What you do stays on this machine and on the game server that you play on. Nobody else is told.",
            ActionButton("All right").Named("PrivacyRead").First().Does(note.SetPrivacy));
        // The gift of the day opens below it.
        words.With(new Back(note.SetPrivacy) { IsLast = true });
        Contains(words);
    }

    /// <summary>In the game itself; stages begin with it read.</summary>
    public static bool Wanted { get; set; }

    protected override void OnCreated()
    {
        note.privacyPanel = words.Object;
        Object.Add(note);
    }
}
