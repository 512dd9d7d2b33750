using System.Runtime.CompilerServices;
using System.Text;
using Quarv.Engine;

namespace Quarv.Tests;

public class LifeTests : WorldTest
{
    sealed class Car : Component
    {
        public int Driven { get; private set; }
        public void Drive() => Driven++;

        public void Listen(Signal honk, int times)
        {
            honk += Drive;
            honk += () => Driven += times;
            foreach (int more in (int[])[100, 200]) honk += () => Driven += times * more;
        }
    }

    static Car? Current { get => field.Live(); set; }

    [Fact]
    public void A_destroyed_object_is_none_from_the_end_of_the_frame()
    {
        var car = new SceneObject("Garage").AddChild("Car").Add<Car>();
        Signal honk = new();
        car.Listen(honk, times: 10);
        honk += () => Calls.Add("other");
        honk.Raise();
        Expect("other");
        Current = car;
        car.Object.Root.Destroy();
        Assert.Same(car, Current);
        World.Frame();
        Assert.Null(Current);
        Assert.Empty(new[] { car }.Live());
        honk.Raise();
        Expect("other");
        Assert.Equal(3011, car.Driven);
    }

    /// <summary>Some signals are raised once in an evening, and each ride listens to them.</summary>
    [Fact]
    public void A_signal_that_rests_lets_go_of_who_is_gone()
    {
        Signal honk = new();
        var gone = ListenAndGo(honk);
        honk += () => { };
        GC.Collect();
        Assert.False(gone.IsAlive);
    }

    [MethodImpl(MethodImplOptions.NoInlining)]
    WeakReference ListenAndGo(Signal honk)
    {
        var car = new SceneObject("Car").Add<Car>();
        honk += car.Drive;
        car.Object.Destroy();
        World.Frame();
        return new(car);
    }

    sealed class GoneTerminal : TextWriter
    {
        public override Encoding Encoding => Encoding.UTF8;
        public override void Write(char letter) => throw new IOException("Input/output error");
    }

    [Fact]
    public void A_game_goes_on_when_its_terminal_is_gone()
    {
        var terminal = Console.Out;
        Console.SetOut(new GoneTerminal());
        try { Log.Info("Nobody reads it."); }
        finally { Console.SetOut(terminal); }
    }
}
