using Quarv.Engine;
using SkiaSharp;
using static Quarv.Engine.Build;

namespace Quarv.Content;

/// <summary>The car's radio: what plays, its volume, and all tracks. One can drive on while it is open.</summary>
sealed class RadioPage : Widget
{
    const float Cover = 112, Wide = 400, RowHigh = 58;

    readonly RadioMusicPlayer player = new();

    public RadioPage()
    {
        Contains(new RoadSide(Card(Panes.Panel, Space.M, Space.M, Column(Space.S,
            Row(Space.M,
                new Live<int>(() => Radio?.currentId ?? 0, track => Sleeve(track, Cover)),
                Column(2,
                    Say("", TextStyles.Heading).Wide(Wide - Cover - Space.M).AsWritten().Always(title => title.Text = player.musicName),
                    Small("").Wide(Wide - Cover - Space.M)
                        .Always(singer => singer.Text = player.Plays && Radio!.IsLoading ? "Tuning in" : player.singerName),
                    Row(Space.S, Round(Icons.LastTrack, "Previous").Does(player.PrevMusic).Always(Allow), PlayButton(),
                        Round(Icons.Skip, "Next track").Does(player.NextMusic).Always(Allow)))),
            Row(Space.S, Bar(() => player.musicSlider, Colours.White, 6).Grow(),
                Say("", TextStyles.Small, Colours.TextSoft).Wide(62).Always(time => time.Text = player.timeText)),
            Row(Space.S, Picture(Icons.Sound, 28, Colours.TextSoft), Volume().Grow(),
                Say("", TextStyles.Small, Colours.TextSoft).Wide(62).Always(share => share.Text = Words.Share(Radio?.radioVolume ?? 0))),
            Divider(),
            List<RadioMusicInfo>(() => Radio?.radioMusicList ?? [], RowHigh, Track).High(RowHigh * 3.5f).Wide(Wide)))
            .With(new Opening { From = new(40, 0) }), () => Object.Active = false));
        this.With(player);
    }

    static RadioSystem? Radio => RadioSystem.Instance;

    void Allow(Button button) => button.Interactable = player.CanChange;

    static Button Round(Icon icon, string name) =>
        new Button(Panes.Raised with { Corner = Corner.Round }, 0, 0, Middle(Picture(icon, 24))) { PressedSize = 0.8f }.Sized(48, 48)
        .Named(name).Hinted(name);

    Button PlayButton()
    {
        var picture = Picture(Icons.Play, 26, Colours.Night);
        return new Button(Panes.Lit, 0, 0, Middle(picture)) { PressedSize = 0.8f }.Sized(48, 48).Named("Play or pause")
            .Does(player.PlayPauseRadioButton)
            .Always(_ => picture.Icon = player.Plays ? Icons.Pause : Icons.Play);
    }

    static Slider Volume()
    {
        Slider slider = new(1);
        slider.Changed += volume => Radio?.ChangeRadioVolume(volume);
        return slider.Always(shown => shown.SetSilently(Radio?.radioVolume ?? 1));
    }

    Widget Track(Slot<RadioMusicInfo> slot)
    {
        bool Plays() => Radio?.currentId == slot.Item.radioId;
        return new Button(Panes.Bare with { Corner = Corner.S }, Space.XS, 0, Row(Space.S,
            Picture(Icons.Radio, 26).Always(note => note.Colour = Plays() ? Colours.White : Colours.TextFaint),
            Column(0, Strong("").AsWritten().Always(title => title.Text = slot.Item.placholderName),
                Small("").Always(singer => singer.Text = slot.Item.singerName)).Grow()))
            .Does(() => Radio?.PlayMusic(slot.Item.radioId))
                .Always(row => row.Pane = Plays() ? Panes.Raised : Panes.Bare with { Corner = Corner.S });
    }

    static readonly int[] lights = [0xFFB25E, 0xFF5C8A, 0xF7D774, 0xFF6A3D, 0x6BE0B0, 0x7C8CFF, 0xBFD8F2, 0x8FD14F, 0xA86BFF, 0xFFCF6B];
    static readonly int[] darks = [0x0E5C7A, 0x221253, 0x8A5A3A, 0x3A0D14, 0x0B3F52, 0x16123F, 0x2F4A6D, 0x7A1E2E, 0x0C0F22, 0x7A2F3C];

    /// <summary>The sleeve of a record: a sun over waves, each with a light of its own.</summary>
    static ImageBox Sleeve(int track, float side) => Painting(("sleeve", track), side, side, (canvas, w, h) =>
    {
        using SKPaint paint = new() { IsAntialias = true };
        SKColor light = new((uint)lights[track % lights.Length] | 0xFF000000), dark = new((uint)darks[track % darks.Length] | 0xFF000000);
        canvas.Scale(w / 100f);
        canvas.ClipRoundRect(new SKRoundRect(new(0, 0, 100, 100), 9), antialias: true);
        using SKShader sky = SKShader.CreateLinearGradient(new(0, 0), new(30, 100), [dark, light], SKShaderTileMode.Clamp);
        paint.Shader = sky;
        canvas.DrawRect(0, 0, 100, 100, paint);
        paint.Shader = null;
        paint.Color = SKColors.White.WithAlpha(225);
        canvas.DrawCircle(32 + track * 37 % 40, 40 + track * 13 % 14, 13 + track * 7 % 9, paint);
        for (int wave = 0; wave < 4; wave++)
        {
            float y = 56 + wave * 11, swing = 3 + (track * 5 + wave * 3) % 6, shift = track * 31 + wave * 23;
            using SKPathBuilder line = new();
            line.AddPoly([.. Enumerable.Range(0, 26).Select(i => new SKPoint(i * 4, y + swing * MathF.Sin((i * 4 + shift) * 0.075f))), new(100, 100),
                new(0, 100)], close: true);
            paint.Color = dark.WithAlpha((byte)(90 + wave * 45));
            canvas.DrawPath(line.Detach(), paint);
        }
    });
}
