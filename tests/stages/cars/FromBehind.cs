using Quarv.Engine;

namespace Quarv.Stages;

/// <summary>Ten cars as their drivers see them all the time: as near and as large as on a ride, by day, by night and braking.</summary>
sealed class FromBehind : CarStage
{
    static readonly string[][] rows = [["m4", Database.StarterCar, "ranger", "m5", "mustang"], ["a7", "911newrs", "old car 1", "rolls royce", "aventador"]];

    public FromBehind()
    {
        foreach (string[] row in rows)
            foreach (bool night in (ReadOnlySpan<bool>)[false, true])
            {
                string name = $"{Array.IndexOf(rows, row) + 1}-{(night ? "night" : "day")}";
                Step(name, robot =>
                {
                    foreach (var old in Scenes.Active.Roots.Where(thing => thing.Get<VHC_CarControllerV3>() is not null).ToList()) old.Destroy();
                    robot.Wait(0.1f);
                    WorldPicture.Look = night ? Quarv.Engine.Look.Night : Quarv.Engine.Look.Day;
                    for (int i = 0; i < row.Length; i++) Park(row[i], new((i - 2) * 2.6f, 0, 0), (i - 2) * 6).lowBeamHeadLightsOn = night;
                    robot.Wait(0.4f);
                    robot.Picture(name);
                });
            }
    }

    public override void Open()
    {
        Ground(Quarv.Engine.Look.Day);
        Look(new(0, 0.75f, -2.3f), 12, 0, 11.2f, 38);
    }
}
