namespace Quarv;

public enum ItemType { sound, emote }

/// <summary>An item and what it is.</summary>
public class TypeableCollectionHolder<T>
{
    public ItemType type;
    public T? item;
}

/// <summary>An item that the player can earn.</summary>
public class FlexibleItems<T>
{
    public T? item;
    public bool earned;

    public void SaveToPrefstore(string type, int i) => Prefstore.SetInt($"{type}{i}", earned ? 1 : 0);
    public void LoadFromPrefstore(string type, int i) => earned = Prefstore.GetInt($"{type}{i}") == 1;
}
