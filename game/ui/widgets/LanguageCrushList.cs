using Quarv.Engine;

namespace Quarv;

/// A text that has no translation, and where it stood.
public sealed class LanguageCrushItem(string mainWord, Label txtObj)
{
    public string mainWord { get; } = mainWord;
    public Label? txtObj { get => field.Live(); } = txtObj;
    public List<string> parentList { get; } = [];
}

/// Texts that were found without a translation, for those who translate.
public sealed class LanguageCrushList : SingletonDataAsset<LanguageCrushList>
{
    public List<LanguageCrushItem> LangCrushs { get; } = [];

    public void Reset() => LangCrushs.Clear();
}
