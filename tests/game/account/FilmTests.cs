using Quarv.Engine;

namespace Quarv.Tests;

public sealed class FilmTests : WorldTest
{
    readonly List<(bool Pays, Action<bool> Ended)> shown = [];

    AdnexoManager Open()
    {
        AdnexoManager films = new() { Projector = (pays, ended) =>
        {
            shown.Add((pays, ended));
            return new SceneObject("Film");
        } };
        new SceneObject("Services").Add(films);
        World.Frame();
        return films;
    }

    [Fact]
    public void A_film_pays_once_what_it_was_shown_for_and_only_when_it_was_seen()
    {
        var films = Open();
        films.ShowAdWithDelegate(() => Calls.Add("first"));
        Assert.False(films.isAdReady);
        // There is one at a time, and who found none is not paid by the next.
        films.ShowAdWithDelegate(() => Calls.Add("lost"));
        shown.Single().Ended(false);
        Expect("");
        films.ShowAdWithDelegate(() => Calls.Add("second"));
        shown[1].Ended(true);
        Expect("second");
        Assert.True(films.isAdReady);
    }

    [Fact]
    public void After_every_third_level_lies_a_picture_if_there_is_one()
    {
        Open();
        for (int i = 0; i < 3; i++) AdnexoManager.InterstitialControl();
        Assert.Empty(shown);
        World.Frame(AdInterstitialManager.Rests);
        for (int i = 0; i < 2; i++) AdnexoManager.InterstitialControl();
        Assert.Empty(shown);
        AdnexoManager.InterstitialControl();
        Assert.False(Assert.Single(shown).Pays);
        for (int i = 0; i < 3; i++) AdnexoManager.InterstitialControl();
        Assert.Single(shown);
    }
}
