using Quarv.Engine;

namespace Quarv;

/// <summary>Owns the connection to the game server, which comes back by itself after every loss.</summary>
public sealed class CoralSocketIOComponent : Component
{
    public string logAttribute = "[SOCKET] ";

    /// <summary>Where the server is; asked anew for each connection, because it may move.</summary>
    public Func<Uri?> address = () => null;

    public SocketClient? Manager { get; private set; }

    protected override void OnEnabled() => OnConnectButton();

    protected override void OnDestroyed()
    {
        OnCloseButton();
        Manager = null;
    }

    public void OnConnectButton()
    {
        Log.Info(logAttribute + "Connecting...");
        OnCloseButton();
        Manager = new(address);
        Manager.Opened += () => Log.Info(logAttribute + "Connected!");
        Manager.Closed += _ => Log.Info(logAttribute + "Disconnected!");
        Manager.Failed += why => Log.Warning($"{logAttribute}Error: {why}");
        // Only when those who want to hear the server's first words had time to say so.
        MainThread.Post(Manager.Start);
    }

    public void OnCloseButton() => Manager?.Dispose();

    public SocketClient? GetSocketManager() => Manager;

    public void EmitTest() => Manager?.Emit("TEST", "\"emitTest\"");
}
