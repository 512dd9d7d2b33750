using Quarv.Engine;
using static Quarv.Engine.Build;

namespace Quarv.Content;

/// <summary>One page of the options. A new one is a file beside this one and a line in <see cref="OptionsSheet"/>.</summary>
abstract class OptionsTab
{
    protected const float ChoiceWide = 460, FourWide = 560;

    public abstract string Name { get; }

    /// <summary>Some stand in the menu alone.</summary>
    public virtual bool IsHere => true;

    /// <summary>Something was chosen that the save has to keep.</summary>
    public bool Changed { get; set; }

    /// <summary>One of its buttons has led to a page of its own, from which one comes back here.</summary>
    public bool LeadsOn { get; set; }

    protected static Database Save => Database.Instance;
    protected static LevelLoader? Level => LevelLoader.Instance;

    public abstract Widget Build();

    /// <summary>It comes into view, and reads what is stored.</summary>
    public virtual void Open() { }

    protected static Widget Page(params Widget[] options) => Column(0, options);

    protected Widget Steps(string name, string what, Func<int> now, Action<int> choose, params Phrase[] steps)
    {
        var choice = new Choice(steps).Starts(now()).Does(choose).Does(_ => Changed = true);
        return Option(name, what, Chips(choice).Always(_ => choice.SetSilently(now())).Wide(steps.Length > 3 ? FourWide : ChoiceWide));
    }

    protected Widget Toggle(string name, string what, Func<bool> now, Action<bool> flip) => Option(name, what, SwitchOf(now, flip));

    protected Switch SwitchOf(Func<bool> now, Action<bool> flip)
    {
        var button = new Switch(now());
        button.Changed += flip;
        button.Changed += _ => Changed = true;
        return button.Always(shown => shown.SetSilently(now()));
    }

    protected Widget Volume(string name, string what, string key, Action<float> set, params Widget[] more)
    {
        var slider = new Slider(Prefstore.GetFloat(key, 1));
        slider.Changed += set;
        slider.Released += _ => Changed = true;
        // The car has a slider for its engine, too.
        return Option(name, what, Row(Space.M, [slider.Grow().Always(_ => slider.SetSilently(Prefstore.GetFloat(key, 1))),
            // The steps of a key add up to a hair less than a whole number.
            Say("", TextStyles.Strong, align: 1).Wide(70).Always(share => share.Text = Words.Share(MathF.Floor(slider.Value * 100 + 0.001f) / 100)), .. more]).Wide(ChoiceWide));
    }

    protected static Line Option(string name, string what, Widget control) =>
        Row(Space.M, Column(0, what == "" ? [Strong(name)] : [Strong(name), Small(what)]).Grow(), control.Named(name)).High(90);
}
