using Quarv.Engine;
using static Quarv.Content.Kit;
using static Quarv.Engine.Build;

namespace Quarv.Content;

/// <summary>Pages of the game in the web. Each pays once who looks at it.</summary>
sealed class VisitedPages : Widget
{
    public VisitedPages() => Contains(Live(() => string.Join('\n', DBManager.Pages.Keys), _ => DBManager.Pages.Count == 0
        ? Empty(Icons.Gift, "Nothing waits here today", "The gift of the day lies in the menu, and a new one every morning.",
            Button("Daily gifts", Icons.Gift).Does(() => Scenes.Find<MainMenu>()?.ShowDailyGifts()))
        : Column(Space.S, [Small($"Each page pays {Words.Number(DBManager.reward)} cash when you look at it for the first time"), .. DBManager.Pages.Keys.Select(Row)])));

    static Widget Row(string page) => Entry(Picture(Icons.Globe, 44, Colours.TextSoft), Column(2, Strong(page).AsWritten(),
            Live(() => (DBManager.IsPaid(page), DBManager.IsVisiting(page)), now => now switch
            {
                (true, _) => Small("You had its gift"),
                (_, true) => Small("Its gift is on the way"),
                _ => Cash(DBManager.reward, 23),
            })),
        SmallButton("Look").Named(page).Does(() => DBManager.SocialButton(page)).Always(look => look.Interactable = !DBManager.IsVisiting(page)));
}
