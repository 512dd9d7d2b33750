using System.Runtime.CompilerServices;
using Quarv.Engine;

namespace Quarv.Tests;

public sealed class AssetTests : WorldTest
{
    sealed class Prices : DataAsset;

    [Fact]
    public void Unloading_frees_only_what_nobody_holds()
    {
        Assets.Add("Big", () => new byte[100]);
        Assets.Add("Held", () => new byte[100]);
        Assets.Add("Data", () => new Prices());
        var (big, held, data) = (LoadWeakly("Big"), Assets.Load<byte[]>("Held"), Assets.Load<Prices>("Data"));
        Assets.UnloadUnused();
        GC.Collect();
        Assert.False(big.IsAlive);
        Assert.Same(held, Assets.Load<byte[]>("Held"));
        Assert.Same(data, Assets.Load<Prices>("Data"));
        Assert.NotNull(Assets.Load<byte[]>("Big"));
    }

    [MethodImpl(MethodImplOptions.NoInlining)]
    static WeakReference LoadWeakly(string path) => new(Assets.Load<byte[]>(path));
}
