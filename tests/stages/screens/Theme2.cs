using Quarv.Content;
using Quarv.Engine;
using static Quarv.Content.Kit;
using static Quarv.Engine.Build;

namespace Quarv.Stages;

/// <summary>Type, languages, money, notices, people, countdowns.</summary>
sealed class Theme2 : ThemeStage
{
    protected override Screen Show() => Screen(Body(Row(Space.M,
        Column(Space.M, Letters(), Languages()).Wide(0).Grow(),
        Column(Space.M, Notices(), Purse(), Race()).Wide(0).Grow(),
        Column(Space.M, Chat(), Countdowns(), Figures()).Wide(0).Grow()).Even()));

    static Widget Letters() => Panel(
        Say("PLAY AWAY", TextStyles.Display),
        Title("Title: Tokyo Wave"),
        Heading("Heading: Level 7 of 12"),
        Row(Space.M, Strong("Strong"), Text("Body"), Small("Small"), Tag("Tag"), Say("1.284.500", TextStyles.Number)),
        Text("<b>Bold</b>, <color=yellow>yellow</color>, <color=#3FE0A0>any colour</color>, <i>headline</i>"));

    static Widget Languages() => Panel(
        Heading("Ğüzel şarkı İı"),
        Text("Türkçe: çığ, öğüt, Iğdır, İstanbul"),
        Text("Deutsch, français, español: Größe, déjà, señal"),
        Text("Русский: скорость, гонка, щётка, объезд"),
        Text("中文: 欢迎来到城市，开始比赛"),
        Text("日本語: ようこそ、レースを始めよう"),
        Text("한국어: 도시에 오신 것을 환영합니다"));

    static Widget Notices() => Column(Space.M,
        Toast(Sign(Icons.Trophy, 66, Colours.Accent), Column(2, Strong("Mission done"), Small("Drive 5 km without a crash"))),
        Toast(Sign(Icons.Warning, 66, Colours.Warning), Column(2, Strong("Connection is slow"), Small("Others may seem to jump"))));

    static Widget Purse() => Panel(
        Row(CashBalance(() => 42_500), GoldBalance(() => 340), Rest(), Tooltip("Opens the map")),
        Row(CashTag(42_000), GoldTag(650), Rest(), Cash(1_250), Gold(20)));

    static Widget Race() => Panel(
        Rank(1, "Aylin", "1:02.4"),
        Rank(2, "Mirela", "+0.8", own: true),
        Rank(3, "Tomasz", "+2.1"));

    static Widget Chat() => Panel(
        Row(Heading("Chat").Grow(), NamePlate("Tomasz", "NSF")),
        Bubble("Tomasz", "Race to the harbour?"),
        Bubble("Mirela", "Two minutes, I need fuel", own: true),
        Row(new League("Bronze I"), new League("Silver III"), new League("Gold II"), new League("Platinum")));

    static Widget Countdowns() => Panel(
        Row(Space.L, new Countdown(() => 2.2, 3, CountdownLook.Ring), Column(Space.M,
            new Countdown(() => 2, 3, CountdownLook.Digit).High(110),
            At(0.5f, 0.5f, new Countdown(() => 22_330, 1, CountdownLook.Clock))).Grow()),
        new Countdown(() => 7, 10, CountdownLook.Bar));

    static Widget Figures() => Panel(
        Figure("Top speed", "268 km/h", 0.74f, ghost: 0.86f),
        Figure("Grip", "1.08 g", 0.6f));
}
