using Quarv.Engine;

namespace Quarv;

/// <summary>A text that has no translation, and where it stood.</summary>
public sealed class LanguageCrushItem(string mainWord, Label? txtObj = null)
{
    public string mainWord { get; } = mainWord;
    public Label? txtObj { get => field.Live(); } = txtObj;
    public List<string> parentList { get; } = [];
}

/// <summary>Texts that were found without a translation, for those who translate.</summary>
public sealed class LanguageCrushList : SingletonDataAsset<LanguageCrushList>
{
    public List<LanguageCrushItem> LangCrushs { get; } = [];

    public void Reset() => LangCrushs.Clear();
}
