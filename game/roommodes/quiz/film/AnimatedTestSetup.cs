using Quarv.Engine;
using Quarv.Wire;

namespace Quarv;

/// <summary>Leads to a film that others watch, too: into a room that still waits, or into one of its own.</summary>
public sealed class AnimatedTestSetup : Component
{
    const int Most = 5;

    /// <summary>Opens the screen; finds the others.</summary>
    public Signal playAna = new(), SetAnimTestLobby = new();

    /// <summary>Neither alone for certain nor among others yet.</summary>
    public bool IsSearching { get; private set; }

    static RoomClient Client => RoomSession.Instance.Client;

    public void Setup()
    {
        playAna.Raise();
        SetAnimTestLobby.Raise();
    }

    /// <summary>Its five places keep it apart from the rooms for two.</summary>
    public async void Search()
    {
        IsSearching = true;
        // The other lobbies would take its room for theirs.
        QVLobbyHandler.Instance?.SetCurrentLobby(QVLobbyType.Singleplayer);
        bool isFree = await QuizLobby.IsFree();
        if (this.Live() is null) return;
        IsSearching = isFree;
        if (isFree) Lobby.JoinOrOpen(PlayMode.Quiz, Most);
    }

    void OnRefused(RoomCode asked, string why) => IsSearching = false;

    void OnJoined(bool created)
    {
        IsSearching = false;
        Client.SetMe(new() { ["iconName"] = Database.Instance.CurrentIcon });
    }

    protected override void OnCreated()
    {
        SetAnimTestLobby += Search;
        Client.Refused += OnRefused;
        Client.Joined += OnJoined;
    }

    protected override void OnDestroyed()
    {
        if (Rooms.Inside) Rooms.Leave();
    }
}
