using Quarv.Engine;

namespace Quarv;

/// <summary>Tells the server of races against the game that it doesn't know yet: those that were left are lost.</summary>
public sealed class RankedRaceBotEarlyLeaveEmitter : Component
{
    const float First = 5, Between = 1;

    protected override void OnStarted()
    {
        if (Database.Instance.MatchGuidsToSend.Count > 0) Run(Send);
    }

    static async Routine Send()
    {
        await Wait.Seconds(First);
        foreach (string game in Database.Instance.MatchGuidsToSend.ToArray())
        {
            var told = RankedReport.SendKept(game);
            double since = Clock.RealTime;
            await Wait.Until(() => told.IsCompleted || Clock.RealTime - since > RankedReport.Patience);
            await Wait.Seconds(Between);
        }
    }
}
