using Quarv.Engine;

namespace Quarv.Tests;

public sealed class SharpnessTests
{
    const float Least = 1 / 60f, Aim = 1 / 40f;

    readonly Sharpness sharpness = new();

    /// <summary>A share of the frame's work for the whole picture goes with its size.</summary>
    static float Work(Sharpness sharpness) => sharpness.Plain ? 0.1f + 0.2f * sharpness.Part * sharpness.Part
        : 0.3f + 0.7f * sharpness.Part * sharpness.Part;

    void Play(float whole, float seconds)
    {
        for (float time = 0; time < seconds;)
        {
            float frame = MathF.Max(Least, whole * Work(sharpness));
            sharpness.Follow(frame, Aim, Least);
            time += frame;
        }
    }

    [Fact]
    public void The_whole_picture_stays_on_a_good_machine()
    {
        Play(Aim * 0.9f, 60);
        Assert.Equal((1, false), (sharpness.Part, sharpness.Plain));
    }

    [Fact]
    public void It_stays_whole_when_a_street_opens()
    {
        Play(Least, 10);
        foreach (float halt in (float[])[0.25f, 0.25f, 0.15f]) sharpness.Follow(halt, Aim, Least);
        Play(Least, 1);
        Assert.Equal((1, false), (sharpness.Part, sharpness.Plain));
    }

    [Theory]
    [InlineData(1.5f)]
    [InlineData(2)]
    [InlineData(5)]
    public void It_shrinks_until_frames_come_in_time(float times)
    {
        Play(Aim * times, 4);
        Assert.InRange(times * Work(sharpness), 0.1f, 1.15f);
    }

    [Fact]
    public void It_shrinks_when_only_every_other_frame_comes_late()
    {
        for (int i = 0; i < 100; i++) sharpness.Follow(i % 2 == 0 ? Least : Aim * 3, Aim, Least);
        Assert.True(sharpness.HoldsBack);
    }

    [Fact]
    public void It_grows_again_when_there_is_time()
    {
        Play(Aim * 10, 5);
        Play(Aim * 0.5f, 60);
        Assert.Equal((1, false), (sharpness.Part, sharpness.Plain));
    }

    [Theory]
    [InlineData(300, 30), InlineData(90, 300)]
    public void It_grows_as_soon_late_in_the_evening(float quiet, float within)
    {
        for (int times = 0; times < 12; times++)
        {
            Play(Aim * 0.5f, quiet);
            Play(Aim * 10, 5);
        }
        Play(Aim * 0.5f, within);
        Assert.Equal((1, false), (sharpness.Part, sharpness.Plain));
    }

    [Fact]
    public void It_does_not_swing_where_quiet_and_busy_streets_take_turns()
    {
        int turns = 0;
        for (int second = 0; second < 1600; second++)
        {
            bool before = sharpness.Plain;
            Play(Aim * (second % 80 < 60 ? 0.5f : 1.8f), 1);
            if (before != sharpness.Plain) turns++;
        }
        Assert.InRange(turns, 0, 35);
    }

    [Fact]
    public void There_is_time_to_make_what_the_whole_picture_needs()
    {
        Play(Aim * 10, 5);
        float told = 0;
        for (; sharpness.Plain; Play(Aim * 0.5f, 0.5f)) told = sharpness.MayTurn ? told + 0.5f : 0;
        Assert.InRange(told, 3, 10);
    }

    [Fact]
    public void Vain_tries_become_rare()
    {
        Play(Aim * 2, 600);
        int changes = 0;
        for (int i = 0; i < 200; i++)
        {
            float before = sharpness.Part;
            Play(Aim * 2, 1);
            if (before != sharpness.Part) changes++;
        }
        Assert.InRange(changes, 0, 6);
    }
}
