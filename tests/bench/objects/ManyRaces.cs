using Quarv.Engine;

namespace Quarv.Bench;

/// <summary>10,000 objects of several kinds that all do something in every frame.</summary>
static class ManyRaces
{
    const int Count = 10_000;

    abstract class Worker : Component { public int Drawn; }
    sealed class Turner : Worker { protected override void OnFrame() => Drawn++; }
    sealed class Blinker : Worker { protected override void OnFrame() => Drawn += 2; }
    sealed class Counter : Worker { protected override void OnFrame() => Drawn += 3; }

    abstract class Plain
    {
        public int Drawn;
        public abstract void OnFrame();
    }

    sealed class PlainTurner : Plain { public override void OnFrame() => Drawn++; }
    sealed class PlainBlinker : Plain { public override void OnFrame() => Drawn += 2; }
    sealed class PlainCounter : Plain { public override void OnFrame() => Drawn += 3; }

    public static void Run()
    {
        Plain[] plain = new Plain[Count];
        for (int i = 0; i < Count; i++)
        {
            plain[i] = (i % 3) switch { 0 => new PlainTurner(), 1 => new PlainBlinker(), _ => new PlainCounter() };
            new SceneObject("Place").Add<Component>((i % 3) switch { 0 => new Turner(), 1 => new Blinker(), _ => new Counter() });
        }
        World.Frame(0);
        Race.Run("A frame of 10,000 objects with a frame hook", Count,
            ("plain loop of virtual calls", () => { foreach (var one in plain) one.OnFrame(); }),
            ("World.Frame", () => World.Frame(0)));
        World.Begin();
    }
}
