using Quarv.Engine;
using Quarv.Wire;

namespace Quarv.Tests;

/// <summary>Experience and season points on their way to the server.</summary>
public sealed class RewardTests : GameTest
{
    [Fact]
    public void What_is_earned_goes_to_whoever_is_signed_in_and_counts_for_the_week()
    {
        Install('a', () => Database.WithoutEarning(() => Save.Xp = 40));
        Assert.True(Wait(API.EmitSetUserData(new(Save.ToJson()))).Success);
        ServerRewards.GiveExperience(700);
        ServerRewards.GivePassPoints(10);
        Until(() => Save.Xp == 740);
        Assert.Equal(700, Wait(API.EmitGetMyPosition()).points);
        Until(() => Room.Ask("SELECT points FROM pass") == "10");
    }

    [Fact]
    public void What_could_not_be_sent_waits_and_counts_once()
    {
        Install('a');
        Wait(API.EmitQuizResult(new(500, 0) { rewardKey = "first" }));
        Assert.Equal(500, Wait(API.EmitQuizResult(new(500, 0) { rewardKey = "first" })).xp);

        GameServer.Address = () => null;
        API.Socket!.Manager!.Dispose();
        ServerRewards.GiveExperience(600);
        Until(() => ExternalDatabase.Instance.emitQueue.Count == 1);
        Start();
        EmitQueueManager.Instance!.StartSendingEmits();
        Until(() => Save.Xp == 1100);
    }

    /// <summary>The game may know of more than the last save that the server has.</summary>
    [Fact]
    public void An_answer_never_takes_experience_away()
    {
        Install('a');
        Database.WithoutEarning(() => Save.Xp = 9000);
        ServerRewards.GiveExperience(300);
        Until(() => Room.Ask("SELECT xp FROM profile") == "300");
        World.Run(0.1f);
        Assert.Equal(9000, Save.Xp);
    }

    [Theory]
    [InlineData(3001)]
    [InlineData(-5)]
    public void More_than_an_errand_can_bring_is_refused(int xp)
    {
        Install('a');
        Assert.False(Wait(API.EmitQuizResult(new(xp, 0))).Success);
        Assert.False(Wait(API.EmitPassCompleteMission(new(13))).Success);
    }

    [Fact]
    public void Nobody_earns_faster_than_one_can_drive()
    {
        Install('a');
        var replies = Wait(Task.WhenAll(Enumerable.Range(0, 130).Select(_ => API.EmitPassCompleteMission(new(1)))));
        Assert.InRange(replies.Count(reply => reply.Success), 100, 105);
        Assert.Equal(ResultEvents.TooSoon, replies[^1].code);
    }
}
