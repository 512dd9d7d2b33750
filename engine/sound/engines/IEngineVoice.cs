namespace Quarv.Engine;

/// <summary>An engine that can be heard. Both shares are 0 to 1.</summary>
public interface IEngineVoice
{
    void Follow(float revs, float gas);
}
