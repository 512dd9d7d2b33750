using Newtonsoft.Json;
using Quarv.Engine;
using Quarv.Wire;

namespace Quarv;

/// <summary>
/// The game server as every feature sees it: requests that are answered, requests that are not, and what the server says on its own.
/// </summary>
public static partial class API
{
    /// <summary>The map changer sets it, the loader of added modes reads and clears it.</summary>
    public static bool CameFromMapChangerBoolean;

    static CoralSocketIOComponent? _socket { get => field.Live(); set; }
    static SocketClient? _coralSocket;

    public static CoralSocketIOComponent? Socket
    {
        get
        {
            if (_socket is { } known) return known;
            Log.Info("[API] Finding Socket Object");
            return _socket = Scenes.Find<CoralSocketIOComponent>();
        }
    }

    public static void GETManager() => _coralSocket = Socket?.Manager;

    /// <summary>Without an answer; lost when there is no connection.</summary>
    public static void Emit(string eventname, object? data) => _coralSocket?.Emit(eventname, WireJson.WriteRequest(Sender.Sign(data)));

    public static void Emit<T>(Tell<T> tell, T data) => Emit(tell.Name, data);

    /// <summary>The server's reply, whatever its status. Throws an <see cref="APIException"/> when none comes or it cannot be read.</summary>
    public static async Task<TResponse> EmitAsync<TResponse>(string eventname, object? req, bool silent = false) where TResponse : Response, new()
    {
        var reply = await Ask<TResponse>(eventname, req, silent);
        if (reply.Status != Response.SessionOver) return reply;
        if (!await QVSocketManager.Renew()) throw Unavailable();
        return await Ask<TResponse>(eventname, req, silent);
    }

    static Task<TReply> EmitAsync<TRequest, TReply>(Ask<TRequest, TReply> ask, TRequest request, bool silent = false) where TReply : Response,
        new() =>
        EmitAsync<TReply>(ask.Name, request, silent);

    static async Task<TResponse> Ask<TResponse>(string eventname, object? req, bool silent) where TResponse : Response, new()
    {
        if (Socket is null || _coralSocket is not { IsOpen: true } socket) throw Unavailable();
        string json = WireJson.WriteRequest(Sender.Sign(req));
        // Sizes only: requests and replies carry saves, codes and the key to the account.
        if (!silent) Log.Info($"<color=cyan> Emiting {eventname}: </color> {json.Length} characters");
        double sent = Clock.RealTime;
        try
        {
            var (reply, size) = await socket.Ask<TResponse>(eventname, json);
            if (!silent)
            {
                Log.Info($"<color=green> Emit Callback {eventname} : </color> {size} bytes");
                Log.Info($"<color=red> TIME DIFFERENCE <color=cyan>{eventname}</color> :</color> {(Clock.RealTime - sent) * 1000:0}ms");
            }
            if (eventname == AccountEvents.GetUser.Name || eventname == AccountEvents.SetUser.Name) Sender.Adopt(reply);
            return reply;
        }
        catch (AnswerLost error)
        {
            throw new APIException(RequestMethod.Socket, error);
        }
    }

    static APIException Unavailable()
    {
        const string why = "Socket is not Available";
        Log.Warning(why);
        return new(RequestMethod.Socket, new InvalidOperationException(why));
    }

    /// <summary>The reply, or none when the request was rejected: for callers who can do without.</summary>
    public static async Task<T?> OrNone<T>(this Task<T> promise) where T : Response
    {
        try { return await promise; }
        catch (APIException) { return null; }
    }
}

public enum RequestMethod { Rest, Socket }

/// <summary>A request that was not sent, or got no answer.</summary>
public sealed class APIException : Exception
{
    public bool IsFromServer { get; }
    public RequestMethod Method { get; }
    public Exception RealException { get; }

    public APIException(RequestMethod method, Exception error) : base(error.Message, error) => (Method, RealException) = (method, error);

    /// <summary>A failed request to a web address.</summary>
    public APIException(HttpRequestException error) : this(RequestMethod.Rest, error) => IsFromServer = true;

    public override string ToString() => JsonConvert.SerializeObject(new { IsFromServer, Method, RealException = RealException.Message });
}
