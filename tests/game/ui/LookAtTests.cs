using System.Numerics;
using Quarv.Engine;

namespace Quarv.Tests;

public sealed class LookAtTests : WorldTest
{
    static Vector3 FacingOf(SceneObject sign) => Vector3.Transform(Vector3.UnitZ, sign.Rotation);

    [Fact]
    public void Signs_turn_to_the_camera_and_keep_a_locked_axis()
    {
        var eye = new SceneObject("Eye") { Position = new(3, 4, 0) };
        eye.Add(new Camera());
        SceneObject sign = new("Sign"), upright = new("Upright"), mirrored = new("Mirrored");
        sign.Add(new LookAt());
        upright.Add(new LookAtFreeTarget { LockY = true });
        mirrored.Add(new LookAtFreeTarget { reverseX = true });
        World.Frame();
        Assert.Equal(0, Vector3.Distance(new(0.6f, 0.8f, 0), FacingOf(sign)), 3);
        Assert.Equal(0, Vector3.Distance(Vector3.UnitX, FacingOf(upright)), 3);
        Assert.Equal(-1, mirrored.LocalScale.X);

        eye.Name = "MiniMapCamera";
        eye.Position = new(0, 0, -5);
        World.Frame();
        Assert.Equal(0, Vector3.Distance(-Vector3.UnitZ, FacingOf(sign)), 3);
        Assert.Equal(0, Vector3.Distance(Vector3.UnitX, FacingOf(upright)), 3);
    }
}
