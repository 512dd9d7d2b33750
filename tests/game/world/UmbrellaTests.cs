using System.Numerics;
using Quarv.Content;
using Quarv.Engine;

namespace Quarv.Tests;

public sealed class UmbrellaTests : WorldTest
{
    public UmbrellaTests() => Catalogue.Fill();

    /// <summary>Whoever passes a shelter folds it: that, too, happens over the head.</summary>
    [Theory]
    [InlineData("man_1")]
    [InlineData("man_7")]
    [InlineData("woman_3")]
    public void Umbrellas_are_level_over_the_head_as_long_as_they_are_seen(string name)
    {
        WetRoads.Rain = 1;
        var body = Assets.Load<Template>("Blueprints/AIThings/" + name)!.Create(null).Get<PersonBody>()!;
        var umbrella = body.Object.Children.First(child => child.Name == "Umbrella");
        World.Run(1);
        Assert.True(umbrella.Get<Visible>()!.Enabled);
        body.IsSheltered = true;
        int seen = 0;
        for (; seen < 60 && umbrella.Get<Visible>()!.Enabled; seen++)
        {
            var (head, pose) = (body.Poser.Pose.Places[PersonSkeleton.Head], umbrella.LocalPose);
            var away = pose.Position + Vector3.Transform(Vector3.UnitY * pose.Scale, pose.Rotation) - head;
            Assert.InRange(new Vector2(away.X, away.Z).Length(), 0, 0.25f);
            Assert.InRange(away.Y, 0.4f, 0.8f);
            Assert.InRange(Vector3.Transform(Vector3.UnitY, pose.Rotation).Y, 0.96f, 1);
            World.Frame();
        }
        Assert.InRange(seen, 1, 10);
        WetRoads.Dry();
    }
}
