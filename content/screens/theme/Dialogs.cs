using Quarv.Engine;
using static Quarv.Content.Kit;
using static Quarv.Engine.Build;

namespace Quarv.Content;

/// <summary>Questions over everything else, one at a time. Each answer closes its question; Escape takes the first.</summary>
public static class Dialogs
{
    static readonly Queue<Func<Widget>> waiting = new();

    static SceneObject? Shown { get => field.Live(); set; }

    /// <summary>Had the keys before the question, and has them again after it: nothing else may come under the same key.</summary>
    static Widget? Asker { get => field.Live(); set; }

    public static void Ask(Phrase title, Phrase text, params Button[] answers) => Ask(title, text, null, answers);

    public static void Ask(Phrase title, Phrase text, Widget? content, params Button[] answers)
    {
        if (Shown is null)
        {
            waiting.Clear();
            Asker = Focus.Current;
        }
        foreach (var answer in answers) answer.Does(Close);
        if (answers.Length == 1) answers[0].First();
        waiting.Enqueue(() =>
            Screen(Centre(Dialog(title, text, content, answers).With(new Opening { FromZoom = 0.94f }))).With(new Back(answers[0].Press)));
        if (Shown is null) ShowNext();
    }

    /// <summary>A question that stays until its owner is content with the answer and destroys it.</summary>
    public static SceneObject Open(Widget dialog, Action back)
    {
        var place = new SceneObject("Dialog");
        Cues.Heard(Cue.Open);
        place.Put(new Canvas(Depth.Question, Screen(Centre(dialog.With(new Opening { FromZoom = 0.94f }))).With(new Back(back))) { Veils = true });
        return place;
    }

    public static void Close()
    {
        if (Shown is not { } old) return;
        old.Active = false;
        old.Destroy();
        Shown = null;
        ShowNext();
        if (Shown is null && Asker is { Object.Shown: true } asker) Focus.Set(asker, Focus.IsSeen);
    }

    static void ShowNext()
    {
        if (!waiting.TryDequeue(out var next)) return;
        Shown = new SceneObject("Dialog");
        Cues.Heard(Cue.Open);
        Shown.Put(new Canvas(Depth.Question, next()) { Veils = true });
    }
}
