using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

/// <summary>Whoever drives over the edge sees himself come down from low over the water, and drift there until he watches another.</summary>
sealed class FallFilm(OnlineBattleRoyaleSystem match) : Component
{
    const float Over = 1.2f, Away = 7.5f, Aside = 4.5f, High = 1.9f;

    Vector3 stands;
    Glide looks;

    SceneObject? Eye { get => field.Live(); set; }

    protected override void OnLateFrame()
    {
        if (ThisPlayer.Car is not { } car || !car.Object.Active || match.Watched is not null || car.Object.Position.Y > match.Deck - Over)
        {
            Eye?.Destroy();
            return;
        }
        var at = car.Object.DrawnPose.Position;
        Eye ??= Open(at, car.Rigid.Velocity with { Y = 0 });
        // He may drift past.
        var to = at - stands with { Y = at.Y };
        if (to.Length() is < Away - 2 and > 0.1f) stands -= Vector3.Normalize(to) * (Away - 2 - to.Length());
        // Panels come up from below.
        looks.Follow(match.Since > 2 ? -0.2f : 0.9f, 0.8f, Clock.RealDelta);
        Eye.WorldPose = new(stands, Euler.Along(at + Vector3.UnitY * looks.Value - stands), Vector3.One);
    }

    /// <summary>Beyond where he will come down, so that the deck rises behind him.</summary>
    SceneObject Open(Vector3 at, Vector3 speed)
    {
        Vector3 outward = Vector3.Normalize(at with { Y = 0 }), aside = new(outward.Z, 0, -outward.X);
        float falls = MathF.Sqrt(2 * MathF.Max(at.Y - CarRecovery.Sea, 0) / 9.81f);
        stands = (at + speed * (falls + 0.35f) + outward * Away + aside * Aside) with { Y = CarRecovery.Sea + High };
        looks.Jump(0.9f);
        SceneObject eye = new("Fall camera");
        eye.Add(new Camera { Order = 1, Fov = 52 });
        PlayerLens.AddTo(eye);
        eye.Add(new SoundEar());
        return eye;
    }
}
