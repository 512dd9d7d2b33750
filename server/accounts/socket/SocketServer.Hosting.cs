using System.Net;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Hosting;
using Microsoft.AspNetCore.Http;
using Microsoft.Extensions.DependencyInjection;
using Microsoft.Extensions.Hosting;
using Quarv.Wire;

namespace Quarv.Server;

/// <summary>The web server around it.</summary>
public sealed partial class SocketServer
{
    WebApplication? host;
    readonly Dictionary<IPAddress, List<MessagePipe>> silent = [];
    int connections;

    public int Port { get; private set; }

    /// <summary>Listens on the port, or on any free one for 0. Throws an <see cref="IOException"/> when the port is taken.</summary>
    public async Task Start(IPAddress address, int port)
    {
        var builder = WebApplication.CreateEmptyBuilder(new());
        builder.Services.AddSingleton<IHostLifetime, GameLifetime>();
        builder.WebHost.UseKestrelCore().ConfigureKestrel(options => options.Listen(address, port));
        host = builder.Build();
        host.UseWebSockets(new() { KeepAliveInterval = TimeSpan.Zero });
        host.Run(Accept);
        await host.StartAsync();
        Port = new Uri(host.Urls.First()).Port;
    }

    async Task Accept(HttpContext context)
    {
        // Only browsers send an origin: no web page may talk to the server of the player who visits it.
        bool welcome = context.WebSockets.IsWebSocketRequest && context.Request.Query["EIO"] == "3" && context.Request.Headers.Origin.Count == 0;
        if (!welcome)
        {
            context.Response.StatusCode = StatusCodes.Status400BadRequest;
            return;
        }
        SocketSession? session = null;
        var address = Household.Of(context.Connection.RemoteIpAddress ?? IPAddress.None);
        try
        {
            if (Interlocked.Increment(ref connections) > Limits.Connections)
            {
                context.Response.StatusCode = StatusCodes.Status503ServiceUnavailable;
                return;
            }
            using var socket = await context.WebSockets.AcceptWebSocketAsync();
            using var pipe = new MessagePipe(socket, host!.Lifetime.ApplicationStopping);
            session = new(this, pipe, address) { Greeted = () => Forget(address, pipe) };
            Expect(address, pipe);
            try { await session.Run(); }
            finally { Forget(address, pipe); }
        }
        catch (Exception error)
        {
            Report("connection", error);
        }
        finally
        {
            Interlocked.Decrement(ref connections);
            if (session != null) Leave(session);
        }
    }

    /// <summary>Players greet at once, so where too many say nothing the one that has been silent longest makes room.</summary>
    void Expect(IPAddress address, MessagePipe pipe)
    {
        lock (silent)
        {
            if (!silent.TryGetValue(address, out var waiting)) silent[address] = waiting = [];
            waiting.Add(pipe);
            if (waiting.Count <= Limits.Silent) return;
            waiting[0].Cut("no greeting");
            waiting.RemoveAt(0);
        }
    }

    void Forget(IPAddress address, MessagePipe pipe)
    {
        lock (silent)
            if (silent.TryGetValue(address, out var waiting) && waiting.Remove(pipe) && waiting.Count == 0) silent.Remove(address);
    }

    public async ValueTask DisposeAsync()
    {
        if (host == null) return;
        await host.StopAsync();
        await host.DisposeAsync();
    }

    /// <summary>The game decides when the process ends; the usual lifetime would swallow the signal to end.</summary>
    sealed class GameLifetime : IHostLifetime
    {
        public Task WaitForStartAsync(CancellationToken stop) => Task.CompletedTask;
        public Task StopAsync(CancellationToken stop) => Task.CompletedTask;
    }
}
