using Quarv.Engine;
using Quarv.Objects;
using static Quarv.Engine.Build;

namespace Quarv.Content;

/// <summary>All that one can reach, and how far one is with each.</summary>
sealed class AchievementsPage() : MenuPage("Achievements", Column(Space.M, Sum(), Scroll(Grid(3, [.. Feats.Achievements.Select(One)])).Grow()))
{
    static AchievementManager Feats => AchievementManager.Instance;

    /// <summary>How many are reached.</summary>
    public static int Count => Feats.Achievements.Count(feat => Feats.Reached(feat.GooglePlayId) >= 100);

    static Widget Sum() => Card(Panes.Panel, Space.L, Space.M, Row(Space.L,
        Say("", TextStyles.Heading).Always(sum => sum.Text = $"{Count} of {Feats.Achievements.Count}"),
        Bar(() => Count / (float)Math.Max(1, Feats.Achievements.Count), Colours.White, 12).Grow()));

    static Widget One(Achievement feat)
    {
        float Part() => Feats.Reached(feat.GooglePlayId) / 100;
        return Card(Panes.Raised, Space.M, Space.S, Row(Space.M,
            Live(() => Part() >= 1, isReached => new ImageBox(isReached ? feat.Image : feat.Unreached, 96, 96)),
            Column(Space.XS, Strong(feat.Title).Always(title => title.Colour = Part() >= 1 ? Colours.Text : Colours.TextSoft), Small(feat.Description),
                Live(() => Part() >= 1, isReached => isReached ? Row(Space.XS, Picture(Icons.Check, 22, Colours.Text), Small("Yours", Colours.Text))
                    : new Bar(Part, Colours.White, 8))).Grow())).High(128);
    }
}
