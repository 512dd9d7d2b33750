using Quarv.Engine;

namespace Quarv;

/// <summary>Lights one of three signs, another one each time.</summary>
public sealed class LedSwitch : Component
{
    const int Signs = 3;

    protected override void OnEnabled()
    {
        int lit = Random.Shared.Next(Signs);
        for (int i = 0; i < Math.Min(Signs, Object.Children.Count); i++) Object.Children[i].Active = i == lit;
    }
}
