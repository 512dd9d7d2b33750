/*
 * Runs two checks of the quiz one after the other and prints a result for each. Play loads the
 * scene five times, lets the last one run for 600 frames, and then races a full frame against
 * drawing alone in a real window. Talk opens no window and waits for no real time: service, links
 * and clients all read one simulated clock, the variable now, which the local function Pass moves
 * forward.
 */
using System.Diagnostics;
using Quarv.Engine;
using Quarv.Server;
using Quarv.Tests;
using Quarv.Wire;

namespace Quarv.Bench;

/// <summary>A match on the screen against the bare drawing of the same, and many between two clients over bad links.</summary>
static class QuizBench
{
    const int Matches = 500;
    const float Frame = 1 / 60f;

    public static void Run()
    {
        Play();
        Talk();
    }

    static void Play()
    {
        using GameWindow window = new(1280, 720, "Bench");
        double opened = double.MaxValue;
        for (int i = 0; i < 5; i++)
        {
            QuizPlayerDataSo.CreateBot();
            var load = Scenes.Load(Constants.Quiz);
            while (!load.Done)
            {
                Thread.Sleep(20);
                long start = Stopwatch.GetTimestamp();
                World.Frame(Frame);
                // Counts just the frame in which the load completes, without the sleeps and the
                // frames before it. The least of the five loads is kept, as other work can only
                // lengthen one.
                if (load.Done) opened = Math.Min(opened, Stopwatch.GetElapsedTime(start).TotalSeconds);
            }
        }
        Console.WriteLine($"\nThe scene of the quiz is built in {opened:0.000} s");
        for (int i = 0; i < 600; i++)
        {
            World.Frame(Frame);
            window.Draw(false);
        }
        Race.Run("A frame of a match", 1, ("bare loop that draws the same", () => window.Draw(false)), ("the match", () =>
        {
            World.Frame(Frame);
            window.Draw(false);
        }));
        World.Begin();
    }

    static void Talk()
    {
        double now = 0;
        var losses = new Losses(0.15, 0.1, 0.1);
        var service = new RoomService(new RoomRules { MessagesPerSecond = 1e6, PlayersOnline = 3000 }.Add(QuizEvents.All), ticket =>
            new(ticket, ticket), () => now);
        List<RoomClient> clients = [];
        List<Contestant[]> matches = [];
        void Pass(double seconds)
        {
            // A step is a thirtieth of a simulated second, so Pass(5) makes about 150 of them. The
            // matches list is still empty in the first three passes, so nobody plays before the
            // last one.
            for (double end = now + seconds; now < end; now += 1 / 30.0)
            {
                service.Tick();
                foreach (var client in clients) client.Poll();
                foreach (var pair in matches)
                    foreach (var player in pair) player.Play(now);
            }
        }
        for (int i = 0; i < 2 * Matches; i++)
        {
            clients.Add(new(new MemoryLink(service, () => now, losses), () => now));
            clients[i].Connect("1", "local", $"{i}");
        }
        Pass(5);
        var (options, properties) = Lobby.GetRoomOptionsQuiz(PlayMode.Quiz, 2, Weather.Quiz);
        // Each even client opens a room named after its own number and the odd one after it joins:
        // client 6 creates room 6, client 7 enters it. The passes between give each stage time to
        // arrive before the next builds on it.
        for (int i = 0; i < clients.Count; i += 2) clients[i].Create($"{i}", options, properties);
        Pass(5);
        for (int i = 0; i < clients.Count; i += 2) clients[i + 1].Join($"{i}");
        Pass(5);
        for (int i = 0; i < clients.Count; i += 2) matches.Add([new(clients[i], i), new(clients[i + 1], i + 1)]);
        Pass(300);
        int alike = matches.Count(pair => pair[0].Other?.Right == pair[1].Right && pair[1].Other?.Right == pair[0].Right);
        Console.WriteLine($"\n{alike} of {Matches} matches over links that delay by 50 to 250 ms and lose a tenth ended with the same scores on both sides");
    }
}
