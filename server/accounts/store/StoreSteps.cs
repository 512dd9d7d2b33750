using System.Reflection;

namespace Quarv.Server;

/// <summary>
/// Brings a database to today's form, from any earlier one. A step that has landed never changes, since players' files have taken it:
/// what comes later is the next number in <c>steps</c>.
/// </summary>
static class StoreSteps
{
    public static IReadOnlyList<string> All { get; } = [.. Read()];

    static IEnumerable<string> Read()
    {
        for (int number = 1; Assembly.GetExecutingAssembly().GetManifestResourceStream($"{number}.sql") is { } step; number++)
            using (var text = new StreamReader(step)) yield return text.ReadToEnd();
    }

    /// <summary>Later steps only add what a game that knows these doesn't miss: copies of several versions take turns with the file.</summary>
    public const int Needed = 19;

    /// <summary>All steps that the file lacks, or none.</summary>
    public static void Take(Db db, IReadOnlyList<string> steps, int needed = int.MaxValue)
    {
        // Earlier games open no file whose version is above theirs, so what has been taken stands beside it.
        int version = db.Number($"PRAGMA user_version"), taken = Math.Max(version, db.Number($"PRAGMA application_id"));
        if (version > steps.Count)
            throw new InvalidOperationException($"The accounts were last used by a newer version of the game ({version}, here {steps.Count}).");
        needed = Math.Min(needed, steps.Count);
        if (taken > steps.Count || taken == steps.Count && version <= needed) return;
        // A table that is made anew would take along what refers to it.
        db.Run($"PRAGMA foreign_keys = OFF");
        db.Run($"BEGIN IMMEDIATE");
        try
        {
            foreach (string step in steps.Skip(taken)) db.RunScript(step);
            db.RunScript($"PRAGMA user_version = {needed}; PRAGMA application_id = {steps.Count}; COMMIT;");
        }
        catch (Exception)
        {
            db.Run($"ROLLBACK");
            throw;
        }
        db.Run($"PRAGMA foreign_keys = ON");
    }
}
