using System.Net;
using System.Net.Sockets;
using Newtonsoft.Json.Linq;
using Quarv.Engine;
using Quarv.Wire;

namespace Quarv.Tests;

/// <summary>The game's side of a session, against a server that says what the test wants.</summary>
public class SessionTests : GameTest
{
    readonly Dictionary<string, JToken?> heard = [];
    readonly RecordingServer server;

    public SessionTests()
    {
        server = new(heard);
        OtherServer = server.Address;
        server.Answers["VERIFICATION"] = _ => """{"status":1}""";
    }

    void Connect()
    {
        Install('a', waits: false);
        Until(() => API.Socket?.Manager?.IsOpen == true);
    }

    public override void Dispose()
    {
        base.Dispose();
        server.Dispose();
        GC.SuppressFinalize(this);
    }

    bool Heard(string name)
    {
        lock (heard) return heard.ContainsKey(name);
    }

    void Greet(string push, string key = ServerRoom.Key) => server.Push(push, $$"""{"jwt":"{{SignedToken.Create("""{"id":7}""", key)}}"}""");

    [Fact]
    public void The_claims_come_back_unchanged_but_for_the_word_of_success()
    {
        Connect();
        Greet("TEST", "6543210987654321");
        server.Push("HEALTH_PING", "null");
        Until(() => Heard("HEALTH_PONG"));
        Assert.False(Heard("VERIFICATION"));

        Greet("TEST");
        Until(() => QVSocketManager.verified);
        Assert.Equal("""{"id":7,"success":1}""", SignedToken.Read((string?)heard["VERIFICATION"]!["encrypted"], ServerRoom.Key));
        Assert.Equal(PlatformAccount.Id, SealedText.Open((string?)heard["VERIFICATION"]!["google_play_id"], ServerRoom.Key, ""));
    }

    [Fact]
    public void Whoever_has_another_key_than_the_server_reads_so()
    {
        Connect();
        var notice = new SceneObject("Wrong key") { Active = false };
        new SceneObject("Menu").Add(new AuthenticationRoomnet { wrongKeyPanel = notice });
        new SceneObject("Check").Add(new CheckConnection());
        Greet("TEST", "6543210987654321");
        Until(() => notice.Active);
        notice.Active = false;
        ServisKontrol.Instance!.Login();
        _ = AuthenticationRoomnet.Instance!.LoginToRoomnetIfNetworkAvailable();
        Assert.True(notice.Active);
        Greet("TEST");
        Until(() => QVSocketManager.verified);
        Assert.False(JWTEncoder.IsWrong);
    }

    [Fact]
    public void Whoever_looks_for_a_match_enters_the_queue_once_however_slow_the_answer_is()
    {
        int entered = 0;
        using ManualResetEventSlim late = new();
        server.Answers["FIND_ROOM"] = _ =>
        {
            entered++;
            late.Wait();
            return """{"status":1,"room":{"name":1,"type":"OBR","players":[]}}""";
        };
        Connect();
        var queue = new SceneObject("Queue").Add(new MatchmakingSystem());
        queue.SearchRoom();
        for (int frame = 0; frame < 600; frame++) World.Frame(1 / 60f);
        late.Set();
        Until(() => queue.currentRoom is not null);
        Assert.Equal(1, entered);
    }

    [Fact]
    public void After_an_expired_token_the_request_is_sent_once_more()
    {
        Connect();
        int asked = 0;
        server.Answers["GET_FRIENDS"] = _ => ++asked == 1 ? """{"status":3}"""
            : """{"status":1,"idnumber":"thief","friendInfos":[{"username":"Bert"}]}""";
        Save.IdNumber = "me";
        var promise = API.EmitGetFriends(new("me"));
        Until(() => Heard("NEW_TOKEN"));
        Assert.False(QVSocketManager.verified);
        Greet("VERIFYNEWTOKEN");
        Assert.Equal("Bert", Wait(promise).friendInfos[0].username);
        Assert.Equal((2, "me"), (asked, Save.IdNumber));
    }

    /// <summary>A busy machine may be long over one frame: a late answer would end the connection that has come since.</summary>
    [Fact]
    public void The_greeting_of_a_connection_that_has_ended_is_not_answered()
    {
        Connect();
        var line = API.Socket!.Manager!;
        Greet("TEST");
        Thread.Sleep(500);
        line.Reconnect();
        SpinWait.SpinUntil(() => !line.IsOpen, 300_000);
        SpinWait.SpinUntil(() => line.IsOpen, 300_000);
        server.Push("HEALTH_PING", "null");
        Until(() => Heard("HEALTH_PONG"));
        Assert.False(Heard("VERIFICATION"));
    }

    [Fact]
    public void Whoever_is_not_let_in_at_once_asks_again_by_himself()
    {
        int tries = 0;
        server.Answers["VERIFICATION"] = _ => ++tries == 1 ? """{"status":0}""" : """{"status":1}""";
        Connect();
        Greet("TEST");
        Until(() => Heard("NEW_TOKEN"));
        Greet("VERIFYNEWTOKEN");
        Until(() => QVSocketManager.verified);
    }

    [Fact]
    public void An_account_that_is_refused_after_a_lost_connection_is_asked_for_again()
    {
        int asked = 0;
        server.Answers["GET_USER"] = _ => ++asked == 2 ? """{"status":0}""" : """{"status":1,"username":"Anna"}""";
        Connect();
        Greet("TEST");
        Until(() => QVSocketManager.alreadyConnected);
        API.Socket!.Manager!.Reconnect();
        Until(() => !QVSocketManager.alreadyConnected && API.Socket is { Manager.IsOpen: true });
        Greet("TEST");
        Until(() => asked == 3 && QVSocketManager.alreadyConnected);
    }

    [Fact]
    public void The_first_save_of_a_new_account_is_sent_again_when_it_was_lost()
    {
        int sent = 0;
        server.Answers["GET_USER"] = _ => sent < 2 ? """{"status":0,"description":"no_user"}""" : """{"status":1,"username":"Anna"}""";
        server.Answers["SET_USER"] = _ => ++sent == 1 ? """{"status":0}""" : """{"status":1,"description":"new_user"}""";
        Connect();
        Greet("TEST");
        Until(() => QVSocketManager.alreadyConnected);
        Assert.InRange(sent, 2, 3);
    }

    [Fact]
    public void What_is_not_answered_well_is_rejected()
    {
        Connect();
        server.Answers["SESSION_CHECK"] = _ => """{"status":"none of your business"}""";
        Assert.Contains("unreadable", Assert.Throws<APIException>(() => Wait(API.EmitCheckSession())).Message);
        var lost = API.EmitGetClanMessages();
        API.Socket!.Manager!.Reconnect();
        Assert.Throws<APIException>(() => Wait(lost));
        API.Socket.OnCloseButton();
        var refused = Assert.Throws<APIException>(() => Wait(API.EmitGetClanMessages()));
        Assert.Equal(("Socket is not Available", RequestMethod.Socket), (refused.RealException.Message, refused.Method));
    }

    [Fact]
    public void Nothing_secret_is_logged()
    {
        Connect();
        var lines = new List<string>();
        void Hear(LogLevel level, string line) => lines.Add(line);
        Log.Written += Hear;
        server.Answers["SET_USER"] = server.Answers["REDEEM_CODE"] = _ => """{"status":1,"game_data":"the secret save"}""";
        Wait(API.EmitSetUserData(new("a save with secrets")));
        Wait(API.EmitRedeemCode(new("secret code")));
        Log.Written -= Hear;
        Assert.Contains(lines, line => line.Contains("SET_USER"));
        Assert.DoesNotContain(lines, line => line.Contains("secret") || line.Contains(PlatformAccount.Id));
    }

    [Fact]
    public void The_time_comes_from_the_server_or_else_from_a_time_server()
    {
        Connect();
        server.Answers["GET_SERVER_TIME"] = _ => """{"status":1,"time":"2031-05-06T07:08:09Z"}""";
        SafeDateTime.UpdateTime();
        Until(() => SafeDateTime.ServerTime.Year == 2031);
        heard.Remove("GET_SERVER_TIME");
        Assert.Equal((2031, true), (SafeDateTime.UtcNow.Year, SafeDateTime.Success));
        Assert.False(Heard("GET_SERVER_TIME"));
        server.Answers["GET_SERVER_TIME"] = _ => """{"status":1}""";
        SafeDateTime.Trust(Wait(API.EmitGetServerTime()).time);
        Assert.Equal(2031, SafeDateTime.ServerTime.Year);

        server.Answers["GET_SERVER_TIME"] = _ => """{"status":0}""";
        using var clock = new UdpClient(new IPEndPoint(IPAddress.Loopback, 0));
        NtpClock.Server = $"127.0.0.1:{((IPEndPoint)clock.Client.LocalEndPoint!).Port}";
        SafeDateTime.UpdateTime();
        var asker = new IPEndPoint(IPAddress.Any, 0);
        Until(() => clock.Available > 0);
        Assert.Equal(0x1B, clock.Receive(ref asker)[0]);
        byte[] answer = new byte[48];
        // Half a second into the day of the first of January 2000.
        BitConverter.GetBytes(IPAddress.HostToNetworkOrder(unchecked((int)3155673600))).CopyTo(answer, 40);
        answer[44] = 0x80;
        clock.Send(answer, asker);
        Until(() => SafeDateTime.ServerTime.Year == 2000);
        Assert.Equal((2000, 1, 1, 500), SafeDateTime.ServerTime is var time ? (time.Year, time.Month, time.Day, time.Millisecond) : default);
    }

    [Fact]
    public void The_way_online_is_open_for_recent_versions_with_a_connection()
    {
        Connect();
        var gate = new NetworkConnectionStatus {
            noInternetConPanel = new("offline") { Active = false }, notUpToDatePanel = new("old") { Active = false } };
        new SceneObject("Gate").Add(gate);
        AppVersion.Text = "1.10.2";
        void Go(int least)
        {
            NetworkConnectionStatus.universalVersion = least;
            gate.GoOnline(() => Calls.Add("in"));
            if (gate.notUpToDatePanel!.Active) Calls.Add("old");
            if (gate.noInternetConPanel!.Active) Calls.Add("offline");
            (gate.notUpToDatePanel.Active, gate.noInternetConPanel.Active) = (false, false);
        }
        Go(1102);
        Go(1103);
        API.Socket!.OnCloseButton();
        Go(0);
        Expect("in old offline");
        NetworkConnectionStatus.universalVersion = 0;
        Assert.False(Wait(NetworkConnectionStatus.CheckIsNetworkAvailable()).isNetworked);
    }
}
