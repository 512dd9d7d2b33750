/*
 * Sets up a small world of its own, without the menu: ground, a camera and four cars with name
 * plates over them. Open builds the scene, and Tag creates each car together with the widget that
 * follows it.
 */
using System.Numerics;
using Quarv.Content;
using Quarv.Engine;
using static Quarv.Engine.Build;

namespace Quarv.Stages;

/// <summary>Names and words over other players' cars, near and far.</summary>
sealed class NameTags : Stage
{
    static readonly (string Car, string Name, string Clan, Vector3 Place)[] players =
        [("308", "Tomasz", "NSF", new(-2.6f, 0, 4)), ("golf", "Aylin Işık", "", new(2.4f, 0, 9)), ("mustang", "Дмитрий", "GT", new(-3.5f, 0, 22)),
            ("bus", "Kofi", "BUS", new(6, 0, 40))];

    public override void Open()
    {
        WorldPicture.Look = Look.Day;
        // The box is 2 high and its centre lies at -1, so the surface is at height 0, from which
        // the cars are placed.
        var ground = new SceneObject("Ground") { Position = new(0, -1, 0) };
        ground.Add(new BoxCollider { Size = new(400, 2, 400), Surface = GroundKind.Asphalt });
        var finishes = new Finishes();
        finishes.Set(0, new Vector3(0.1f, 0.1f, 0.11f));
        ground.Add(new Visible { Shape = Solids.Box(default, new(400, 2, 400), 0.01f).ToShape(), Finishes = finishes });
        new SceneObject("Eye") { Position = new(0, 3, -6), Rotation = Euler.ToRotation(new(8, 0, 0)) }.Add(new Camera());
        // The players are listed from near to far and reversed here, so the nearest plate comes
        // last and lies on top. Running Tag over them also creates the cars.
        new SceneObject("Canvas").Put(new Canvas(0, Overlay([.. players.Reverse().Select(Tag)])));
    }

    static Widget Tag((string Car, string Name, string Clan, Vector3 Place) player)
    {
        var car = Assets.Load<Template>(player.Car)!.Create(null, place =>
        {
            place.LocalPosition = player.Place + new Vector3(0, CarDrive.RootHeight + 0.05f, 0);
            place.LocalRotation = Euler.ToRotation(new(0, 205, 0));
            // Keeps the car from answering to the player's controls.
            place.Get<VHC_CarControllerV3>()!.canControl = false;
        });
        var plate = Kit.NamePlate(player.Name, player.Clan);
        return (player.Name == "Tomasz" ? Column(Space.XS, Kit.Speech("Race to the harbour?"), plate) : plate).Over(car, 1.5f);
    }
}
