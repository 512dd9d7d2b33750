using Quarv.Engine;

namespace Quarv;

/// <summary>Introduces the players and each round.</summary>
public sealed class StartState : State
{
    const float Arrives = 0.6f, Stays = 2;

    public override void Action()
    {
        CheckAndResetForFirstTime();
        info.roundCount++;
        Run(Introduce);
    }

    void CheckAndResetForFirstTime()
    {
        if (info.roundCount >= 1) return;
        Instance.Reset();
        info.PlaySound(new("Test-muzik", 0.6f, loop: true) { IsMusic = true });
    }

    async Routine Introduce()
    {
        await Wait.RealSeconds(0.3f);
        if (info.roundCount == 1)
        {
            await Wait.RealSeconds(Arrives);
            info.PlaySound(new("QVSound_Player1-in"));
            Instance.tweenMyPp.Open();
            await Wait.RealSeconds(Arrives);
            info.PlaySound(new("QVSound_Player2-in"));
            Instance.tweenOtherPp.Open();
            await Wait.RealSeconds(Arrives);
        }
        info.PlaySound(new("QVSoundround-begins"));
        Instance.tweenRoundText.Open();
        await Wait.RealSeconds(Stays);
        Instance.tweenRoundText.Close();
        await Wait.RealSeconds(Pace.Arrive);
        Instance.NextState(StateInfo.Ingame);
    }
}
