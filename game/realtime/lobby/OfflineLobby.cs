namespace Quarv;

/// <summary>Driving alone: there is no service to hear.</summary>
public sealed class OfflineLobby : Lobby
{
    protected override void OnEnabled() { }
    protected override void OnDisabled() { }
}
