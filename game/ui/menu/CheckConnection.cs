using Quarv.Engine;

namespace Quarv;

/// <summary>Says once a run that the game server cannot be reached, after the first attempt has ended, or that it wants another key.</summary>
public sealed class CheckConnection : Component
{
    static bool hasTold;

    public SceneObject? NoInternetPanel { get => field.Live(); init; }

    SocketClient? line;

    protected override void OnFrame()
    {
        if (hasTold || QVSocketManager.alreadyConnected) Enabled = false;
        else if (JWTEncoder.IsWrong) Tell(AuthenticationRoomnet.Instance?.wrongKeyPanel);
        else if (line is null && (line = API.Socket?.Manager) is { } manager) manager.Failed += CheckInternet;
    }

    void CheckInternet(string why)
    {
        if (!hasTold && !QVSocketManager.alreadyConnected) Tell(NoInternetPanel);
    }

    static void Tell(SceneObject? panel)
    {
        hasTold = true;
        panel?.Active = true;
    }
}
