using Quarv.Managers;

namespace Quarv;

/// <summary>
/// Saves once at the end of the frame, however much has asked for it. What was counted in the middle of a purchase is so never on the disk
/// without the thing that was bought.
/// </summary>
public sealed class LateSave : PersistentSingleton<LateSave>
{
    /// <summary>The number of the save that what is to be written came after.</summary>
    int? after;
    bool uploads;

    public static void Write() => Instance.after = Database.Instance.LocalKayitVersiyon;
    public static void Upload() => Instance.uploads = true;

    protected override void OnLateFrame()
    {
        // Somebody who saved since has written it, too.
        if (after == Database.Instance.LocalKayitVersiyon) Database.Instance.Save(true);
        if (uploads) PlayerManager.SaveUserData();
        (after, uploads) = (null, false);
    }
}
