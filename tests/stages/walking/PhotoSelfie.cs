/*
 * Gets the player out of his car and photographs the views of photo mode: following him, his
 * selfie and the free flight. The constructor only queues steps, and each builds on the state the
 * last one left, so their order matters.
 */
using Quarv.Engine;
using Raylib_cs;

namespace Quarv.Stages;

/// <summary>The player beside his car, framed from behind, from above, and by his own hand.</summary>
sealed class PhotoSelfie : WalkingStage
{
    public PhotoSelfie()
    {
        Step("Get out", GetOut);
        Hold("Step aside", 0.8f, KeyboardKey.S);
        Hold("Photo mode", 0.1f, KeyboardKey.P);
        Step("Follow", robot =>
        {
            robot.Wait(1);
            robot.Picture("follow");
        });
        Step("Selfie", robot =>
        {
            robot.Click(Robot.Find<Button>("Selfie"));
            robot.Wait(2.5f);
            robot.Picture("selfie");
            robot.Drag(Canvas.Window / 2, new(-160, 40));
            robot.Wait(0.6f);
            robot.Picture("turned");
            robot.Click(Robot.Find<Button>("Shutter"));
            robot.Wait(3);
        });
        Step("Fly", robot =>
        {
            robot.Click(Robot.Find<Button>("Fly"));
            Hold(robot, 0.8f, KeyboardKey.S);
            robot.Picture("fly");
        });
        // P once more, to leave photo mode before W has to move the walker again.
        Hold("On", 0.1f, KeyboardKey.P);
        Hold("Walk on", 1, KeyboardKey.W);
    }
}
