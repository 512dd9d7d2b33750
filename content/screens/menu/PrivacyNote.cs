using Quarv.Engine;
using static Quarv.Engine.Build;

namespace Quarv.Content;

/// <summary>One honest sentence at the foot of the menu, until the player has read it.</summary>
sealed class PrivacyNote : Widget
{
    readonly SetDatabaseValue note = new();
    readonly Widget line;

    public PrivacyNote()
    {
        line = Row(Space.S, Small("What you do stays on this machine and on the game server that you play on. Nobody else is told.", Colours.Text),
            IconButton(Icons.Check, 40).Named("PrivacyRead").Does(note.SetPrivacy));
        Contains(line.Hidden());
    }

    protected override void OnCreated()
    {
        note.privacyPanel = line.Object;
        Object.Add(note);
    }
}
