using Quarv.Engine;

namespace Quarv.Content;

/// Two headlights come on in the dark and light up the name.
static class IntroClip
{
    public const float Length = 3.2f;

    public static void Draw(Painter painter, Box box, float time)
    {
        painter.Fill(box, 0, Colours.Night);
        painter.Text("QUARV DRIVE", box.Centre.X - 420, box.Centre.Y, TextStyles.Hero, Colours.Text.At(Ease.Out(time / 0.5f)));
    }
}
