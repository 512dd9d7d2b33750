using Quarv.Engine;

namespace Quarv
{
    /// <summary>Settings and small notes of all areas, by plain keys.</summary>
    public static class Prefstore
    {
        /// <summary>Both key spaces lie in it; the program names the file, tests stay in memory.</summary>
        public static PreferenceStore Store { get; set; } = new();

        public static bool HasKey(string key) => Store.Has(key);
        public static int GetInt(string key, int otherwise = 0) => Store.Get<int>(key) ?? otherwise;
        public static float GetFloat(string key, float otherwise = 0) => Store.Get<float>(key) ?? otherwise;
        public static string GetString(string key, string otherwise = "") => Store.GetText(key) ?? otherwise;
        public static void SetInt(string key, int value) => Store.Set(key, value);
        public static void SetFloat(string key, float value) => Store.Set(key, value);
        public static void SetString(string key, string value) => Store.Set(key, value);
        public static void DeleteKey(string key) => Store.Delete(key);
        public static void Save() => Store.Flush();
    }
}

namespace _Scripts.API
{
    /// <summary>The keys of the save data. They are apart from the plain ones: the same name may stand in both.</summary>
    public static class QuarvPrefs
    {
        const string Space = "game:";

        static readonly Dictionary<string, string> names = new(StringComparer.Ordinal);

        static PreferenceStore Store => Quarv.Prefstore.Store;

        // Screens ask in every frame, so the whole names are kept.
        internal static string In(string key) => names.TryGetValue(key, out string? name) ? name : names[key] = Space + key;

        public static int GetInt(string key, int defaultVal) => Store.Get<int>(In(key)) ?? defaultVal;
        public static float GetFloat(string key, float defaultVal) => Store.Get<float>(In(key)) ?? defaultVal;
        public static string GetString(string key, string defaultVal) => Store.GetText(In(key)) ?? defaultVal;
        public static void SetInt(string key, int val) => Store.Set(In(key), val);
        public static void SetFloat(string key, float val) => Store.Set(In(key), val);
        public static void SetString(string key, string val) => Store.Set(In(key), val);
        public static void Save() => Store.Flush();
        public static void DeleteAll() => Store.DeleteAll();
    }

    /// <summary>A whole array under one key, as JSON.</summary>
    public static class PrefstoreArray
    {
        public static string[] GetString(string name) => Get<string>(name);
        public static void SetString(string name, string[] array) => Set(name, array);
        public static float[] GetFloat(string name) => Get<float>(name);
        public static void SetFloat(string name, float[] array) => Set(name, array);
        public static int[] GetInt(string name) => Get<int>(name);
        public static void SetInt(string name, int[] array) => Set(name, array);

        static class Known<T>
        {
            public static readonly Dictionary<string, (string Text, T[] Array)> Arrays = [];
        }

        // Parsed once; every caller gets a copy of his own.
        static T[] Get<T>(string name)
        {
            string text = QuarvPrefs.GetString(name, "[]");
            if (!Known<T>.Arrays.TryGetValue(name, out var known) || known.Text != text)
                Known<T>.Arrays[name] = known = (text, Quarv.Utils.FromJson<T[]>(text) ?? []);
            return [.. known.Array];
        }

        static void Set<T>(string name, T[] array) => QuarvPrefs.SetString(name, Quarv.Utils.ToJson(array, false));
    }
}
