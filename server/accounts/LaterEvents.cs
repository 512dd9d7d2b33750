using Quarv.Wire;

namespace Quarv.Server;

/// <summary>Events whose feature is not built yet. They are refused in clear words; whoever builds the feature takes them out here.</summary>
static class LaterEvents
{
    public static void Register(SocketServer socket)
    {
        Refuse(socket, "promotion codes", AccountEvents.RedeemCode);
    }

    static void Refuse<TRequest, TReply>(SocketServer socket, string feature, params Ask<TRequest, TReply>[] asks) where TReply : Response, new()
    {
        foreach (var ask in asks)
            socket.On(ask, TReply (_, _) => throw new Refusal($"not available yet: {feature}"));
    }
}
