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

    /// <summary>All steps that the file lacks, or none.</summary>
    public static void Take(Db db, IReadOnlyList<string> steps)
    {
        int taken = db.Number($"PRAGMA user_version");
        if (taken == steps.Count) return;
        if (taken > steps.Count)
            throw new InvalidOperationException($"The accounts were last used by a newer version of the game ({taken}, here {steps.Count}).");
        // A table that is made anew would take along what refers to it.
        db.Run($"PRAGMA foreign_keys = OFF");
        db.Run($"BEGIN IMMEDIATE");
        try
        {
            foreach (string step in steps.Skip(taken)) db.RunScript(step);
            db.RunScript($"PRAGMA user_version = {steps.Count}; COMMIT;");
        }
        catch (Exception)
        {
            db.Run($"ROLLBACK");
            throw;
        }
        db.Run($"PRAGMA foreign_keys = ON");
    }
}
