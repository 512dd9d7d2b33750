using Raylib_cs;

namespace Quarv.Stages;

/// <summary>A wet ride through the old port at night: drops on the lens, lamps in the road, and dry air under a bridge.</summary>
sealed class Rain : DrivingStage
{
    protected override string Map => Constants.Ravenport;
    public override bool Sounds => true;

    public override void Open()
    {
        RainController.Weather = _ => 0.85f;
        base.Open();
    }

    public Rain()
    {
        Hold("Drops gather", 5);
        Step("Standing", robot => robot.Picture("standing"));
        Hold("Drive", 5, KeyboardKey.W);
        Step("Driving", robot => robot.Picture("driving"));
    }
}

/// <summary>The same from the driver's seat: water runs down the window, and drums on the roof.</summary>
sealed class RainInside : DrivingStage
{
    protected override string Map => Constants.Ravenport;
    protected override int View => 2;
    public override bool Sounds => true;

    public override void Open()
    {
        RainController.Weather = _ => 0.85f;
        base.Open();
    }

    public RainInside()
    {
        Hold("Drops gather", 5);
        Step("Standing", robot => robot.Picture("standing"));
        Hold("Drive", 5, KeyboardKey.W);
    }
}
