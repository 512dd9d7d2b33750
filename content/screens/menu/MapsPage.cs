using System.Numerics;
using Quarv.Engine;
using Tesmar.SceneLoader;
using static Quarv.Content.Kit;
using static Quarv.Engine.Build;

namespace Quarv.Content;

/// <summary>Every place that one can drive in. The cards come from a pool of the menu.</summary>
sealed class MapsPage : MenuPage
{
    public MapsPage() : base("Where to?",
        new ScrollView(true, new CellGrid(new(760, 0), new(Space.M, 0), across: true)
        .With(new GridLayoutSizeFitterComponent { type = GridType.Horizontal })))
    {
    }

    GridLayoutSizeFitterComponent Cards => Object.GetBelow<GridLayoutSizeFitterComponent>(hiddenToo: true)!;

    protected override void OnEnabled()
    {
        base.OnEnabled();
        var cards = Cards;
        cards.Clean(true, MapPanel.Pool);
        foreach (var map in GameScenes.Maps)
            if (ObjectPooler.Instance?.Instantiate(MapPanel.Pool) is { } card)
            {
                card.Get<MapPanel>()!.Show(map);
                cards.Add(card);
            }
    }

    protected override void OnDisabled()
    {
        Cards.Clean(true, MapPanel.Pool);
        base.OnDisabled();
    }
}

/// <summary>One place: seen from above, with its name. A touch goes there.</summary>
sealed class MapPanel : Widget
{
    public const string Pool = "MapPanel";

    readonly ImageBox picture = new(null, 10, 10);
    readonly Label name = Title(""), what = Text("", Colours.TextSoft);
    readonly Button go;

    public MapPanel() => Contains(go = new Button(Panes.Panel, 10, 10, Column(Space.M,
        picture.Grow(),
        Card(Panes.Bare, Space.M, 0, Row(Column(2, name, what).Grow(), Picture(Icons.Play, 44))),
        Gap(Space.XS))));

    public void Show(kq_SceneLoaderInfo map)
    {
        (picture.Art, name.Text, what.Text) = (ResourceHandler.Get<Artwork>(RT.MultiplayerSpr, map.SceneName), map.DisplayName, map.Description);
        go.Object.Name = map.SceneName;
        go.Does(() => DriveIn(map.SceneName));
    }

    /// <summary>With others or alone, as the player has chosen.</summary>
    public static void DriveIn(string scene)
    {
        if (Mode.Chosen.IsOnline) FreeRidePage.DriveIn(scene);
        else
        {
            LevelLaunch.FreeDrive();
            ApplicationKit.LoadScene(scene);
        }
    }
}
