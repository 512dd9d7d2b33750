using System.Numerics;
using Quarv.Engine;
using Quarv.Server;
using Quarv.Wire;

namespace Quarv.Tests;

/// <summary>How well another player's car is shown, over a pretended network and at 60 frames a second.</summary>
public static class MotionRace
{
    /// <summary>A way to show a car: takes states as they come and gives a place for each frame.</summary>
    public interface IShow
    {
        void Add(double clock, double now, Motion motion);
        Vector3 Show(double now, double frame);
    }

    /// <summary>Metres beside the true way, metres a frame off the true step, each as mean and worst; seconds late.</summary>
    public readonly record struct Result(double Aside, double FarthestAside, double Uneven, double WorstStep, double Late);

    public static Result Run(IShow show, Losses losses, double statesPerSecond, double seconds = 300)
    {
        const double frame = 1 / 60.0;
        var drive = new Drive(seconds);
        double now = 0;
        var service = new RoomService(new() { MessagesPerSecond = 1e6, Templates = { "car" } }, ticket => new(ticket, ticket), () => now);
        RoomClient driver = Enter("driver"), viewer = Enter("viewer");
        viewer.Spawned += (view, _, _, _) => view.StateArrived += (ref WireReader values, double clock) =>
            show.Add(clock, viewer.Clock, new(values.Vector(), values.Rotation(), values.Vector()));

        RoomClient Enter(string name)
        {
            var client = new RoomClient(new MemoryLink(service, () => now, losses), () => now);
            client.Reached += () => client.JoinOrCreate("road", new(10));
            client.Connect("1", "local", name);
            for (; client.State != RoomState.InRoom; now += frame) client.Poll();
            return client;
        }

        var car = driver.Spawn("car", default, Quaternion.Identity);
        double start = now, next = now, aside = 0, farthest = 0, uneven = 0, worst = 0, late = 0;
        int frames = 0;
        Vector3 before = default;
        for (; now - start < seconds; now += frame)
        {
            double time = now - start;
            if (now >= next)
            {
                next += 1 / statesPerSecond;
                var real = drive.At(time);
                car.SendState(values => values.Put(real.Position).Put(real.Rotation).Put(real.Velocity));
            }
            driver.Poll();
            viewer.Poll();
            var shown = show.Show(viewer.Clock, frame);
            if (time > 3)
            {
                double off = drive.Aside(shown, time);
                // What a step should be is what the car itself drove at about that moment.
                double step = Math.Abs(Vector3.Distance(shown, before) - drive.At(time - 0.2).Velocity.Length() * frame);
                (aside, farthest, uneven, worst) = (aside + off, Math.Max(farthest, off), uneven + step, Math.Max(worst, step));
                float speed = drive.At(time).Velocity.Length();
                if (speed > 10) late += Vector3.Distance(shown, drive.At(time).Position) / speed;
                if (speed > 10) frames++;
            }
            before = shown;
        }
        double all = (seconds - 3) / frame;
        return new(aside / all, farthest, uneven / all, worst, late / frames);
    }

    public sealed class Smooth : IShow
    {
        readonly RemoteMotion motion = new();
        public void Add(double clock, double now, Motion state) => motion.Add(clock, now, state);
        public Vector3 Show(double now, double frame) => motion.Show(now, frame)?.Position ?? default;
    }

    public sealed class Newest : IShow
    {
        Vector3 place;
        public void Add(double clock, double now, Motion state) => place = state.Position;
        public Vector3 Show(double now, double frame) => place;
    }

    public sealed class Easing : IShow
    {
        Vector3 place, shown;
        public void Add(double clock, double now, Motion state) => place = state.Position;
        public Vector3 Show(double now, double frame) => shown = Vector3.Lerp(shown, place, 0.15f);
    }
}
