using Raylib_cs;

namespace Quarv.Stages;

sealed class Drive : DrivingStage
{
    public override bool Sounds => true;

    public Drive()
    {
        Hold("wait", 2.5f);
        Hold("accelerate", 4, KeyboardKey.W);
        Hold("bend", 0.8f, KeyboardKey.W, KeyboardKey.D);
    }
}
