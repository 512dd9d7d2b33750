using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

/// <summary>A car that makes a bay hard to get into. Nothing moves it.</summary>
static class ParkedCar
{
    const float Near = 18, Far = 70;

    static readonly FactoryPaint[] paints = [FactoryPaint.White, FactoryPaint.Graphite, FactoryPaint.Navy, FactoryPaint.Wine, FactoryPaint.Silver,
        FactoryPaint.Forest, FactoryPaint.Sand];

    public static void Build(SceneObject place, int luck)
    {
        var form = CarForms.Get(TrafficCars.Town[luck % TrafficCars.Town.Length]);
        place.LocalPosition += Vector3.UnitY * CarDrive.RootHeight;
        place.Layer = GameLayers.Solid;
        place.Add(new ConvexCollider { Points = CarDrive.Hull(CarHandling.Of(form.Row)), Surface = VHC_CarControllerV3.Bodywork });
        var row = form.Row with { FactoryPaint = paints[luck % paints.Length] };
        var body = CarFinishes.Of(CarPiece.Body, row);
        place.Add(new Visible { Shape = form.Far, Finishes = body, From = Far });
        Show(place, CarPiece.Body, body);
        Show(place, CarPiece.Tail, CarFinishes.Of(CarPiece.Tail, row));
        place.Add(new Visible { Shape = form.Near[CarPiece.Windows], Finishes = form.Finishes(CarPiece.Windows), Glass = true, To = Near });
        foreach (var at in form.Wheels)
        {
            var wheel = place.AddChild("Wheel");
            wheel.LocalPose = new(at, Quaternion.CreateFromAxisAngle(Vector3.UnitY, at.X < 0 ? MathF.PI : 0), Vector3.One);
            Show(wheel, CarPiece.Wheel, form.Finishes(CarPiece.Wheel));
        }

        void Show(SceneObject on, CarPiece piece, Finishes finishes)
        {
            var shadow = piece == CarPiece.Body ? form.Shadow : null;
            on.Add(new Visible { Shape = form.Near[piece], Finishes = finishes, Shadow = shadow, To = Near });
            on.Add(new Visible { Shape = form.Middle[piece], Finishes = finishes, Shadow = shadow, From = Near, To = Far });
        }
    }
}
