using Quarv.Server;

namespace Quarv.App;

/// <summary>What the command line says.</summary>
sealed record Options
{
    public string? Scene { get; init; }
    public string? Server { get; init; }
    public string? Account { get; init; }
    public string? Data { get; init; }
    public string? Stage { get; init; }

    /// <summary>Opens the tools of whoever builds the game. He plays with a save of his own.</summary>
    public bool Develops { get; init; }
    public (int Width, int Height) Size { get; init; } = (1280, 720);

    /// <summary>Folder for the pictures of a tour; the stages follow it.</summary>
    public string? Tour { get; init; }
    public IReadOnlyList<string> Stages { get; init; } = [];
    public bool ListsStages { get; init; }

    public string PlayerData => Develops ? OwnFolder.OfPlayer + "-developer" : OwnFolder.OfPlayer;

    public const string Help = """
        Usage: ./play [--scene NAME] [--server HOST] [--account KEY] [--data FOLDER] [--size WxH] [--stage NAME] [--developer]
               ./tour OUT [STAGE...]   ./tour --list
        """;

    /// <summary>Throws with a sentence for the player when something is not understood.</summary>
    public static Options Read(string[] words)
    {
        var options = new Options();
        var rest = new Queue<string>(words);
        string Next(string option) => rest.TryDequeue(out string? value) ? value : throw new ArgumentException($"{option} needs a value.");
        while (rest.TryDequeue(out string? word))
            options = word switch
            {
                "--scene" => options with { Scene = Next(word) },
                "--server" => options with { Server = Next(word) },
                "--account" => options with { Account = ReadAccount(Next(word)) },
                "--data" => options with { Data = Next(word) },
                "--stage" => options with { Stage = Next(word) },
                "--size" => options with { Size = ReadSize(Next(word)) },
                "--developer" => options with { Develops = true },
                "--list" => options with { ListsStages = true },
                "--tour" => options with { Tour = Next(word) },
                _ when options.Tour is not null && !word.StartsWith('-') => options with { Stages = [.. options.Stages, word] },
                _ => throw new ArgumentException($"'{word}' is not known."),
            };
        // A test can empty an account.
        if (options is { Develops: true, Server: { } server } && !new UriBuilder("ws://" + server).Uri.IsLoopback)
            throw new ArgumentException("--developer plays on this machine alone.");
        return options;
    }

    static string ReadAccount(string text) =>
        PlatformAccount.IsId(text) ? text : throw new ArgumentException($"'{text}' is no key. An account's has 32 letters and digits: copy it from your profile on the other machine.");

    static (int, int) ReadSize(string text) =>
        text.Split('x') is [var width, var height] && int.TryParse(width, out int w) && int.TryParse(height, out int h) && w >= 640 && h >= 360
            ? (w, h)
            : throw new ArgumentException($"'{text}' is no size. Write it like 1280x720.");
}
