/*
 * Measures what a page of texts costs in English, Japanese and Russian: the first frame with its
 * making, and a frame at rest. Each round changes the language, builds a painter and a canvas,
 * times both and destroys the canvas again. The least of fifteen rounds counts, and each row is
 * printed as a ratio to the first language.
 */
using System.Diagnostics;
using System.Numerics;
using Quarv.Content;
using Quarv.Engine;
using Raylib_cs;
using static Quarv.Engine.Build;

namespace Quarv.Bench;

/// <summary>A page full of texts in another language: opened with letters that were never painted, and at rest.</summary>
static class LanguageRaces
{
    const int Texts = 240, Rounds = 15;

    public static void Run()
    {
        using var window = new GameWindow(1280, 720, "Bench");
        Catalogue.Fill();
        Log.Least = LogLevel.Warning;
        string[] texts = [.. LanguageHandler.SortedData.Keys.Where(text => text.Length < 40).Take(Texts)];
        var target = Raylib.LoadRenderTexture(1280, 720);
        double english = 0, rest = 0;
        Console.WriteLine("\nA page of 240 texts: opened, and a frame at rest");
        foreach (var language in (LanguageHandler.Language[])[LanguageHandler.Language.English, LanguageHandler.Language.Japanese, LanguageHandler.Language.Russian])
        {
            double opens = double.MaxValue, stays = double.MaxValue;
            for (int round = 0; round < Rounds; round++)
            {
                LanguageHandler.ChangeLanguage(language);
                // Made anew in each round and before the clock starts: a painter kept from the
                // round before would already have the letters.
                Painter painter = new(new Sheet(), new Backdrop(1280, 720));
                long start = Stopwatch.GetTimestamp();
                var canvas = new SceneObject("Page").Put(new Canvas(0, new Grid(8, 4, [.. texts.Select(text => Strong(text))])));
                Frame(canvas, painter);
                opens = Math.Min(opens, Stopwatch.GetElapsedTime(start).TotalMilliseconds);
                start = Stopwatch.GetTimestamp();
                // Ten frames under one clock, divided by ten, even out what a single short frame
                // would show.
                for (int i = 0; i < 10; i++) Frame(canvas, painter);
                stays = Math.Min(stays, Stopwatch.GetElapsedTime(start).TotalMilliseconds / 10);
                canvas.Object.DestroyNow();
            }
            // Zero means that no language was measured yet. English comes first, so it becomes the
            // measure and prints 1.00 twice.
            if (english == 0) (english, rest) = (opens, stays);
            Console.WriteLine($"  {opens / english,6:0.00} x  {stays / rest,6:0.00} x  {language}");
        }
        LanguageHandler.ChangeLanguage(LanguageHandler.Language.English);

        void Frame(Canvas canvas, Painter painter)
        {
            Hand.Play(new InputFrame(new Vector2(100, 100)));
            World.Frame();
            Raylib.BeginTextureMode(target);
            painter.Begin(Canvas.Scale);
            canvas.Paint(painter);
            painter.End();
            Raylib.EndTextureMode();
        }
    }
}
