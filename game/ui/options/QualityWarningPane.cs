using Quarv.Engine;

namespace Quarv;

/// <summary>Says that the chosen quality is more than the machine can draw in time. It can be closed only after a moment.</summary>
public sealed class QualityWarningPane : Component
{
    /// <summary>Seconds until a machine has shown what it can do, and until the warning may be closed.</summary>
    const float Patience = 4, Read = 2;

    public required Widget warning { get; init; }
    public required Widget closeButton { get; init; }
    public required Widget OptionsPanel { get; init; }

    /// <summary>After the choice of a quality.</summary>
    public void Watch()
    {
        Close();
        if (Database.Instance.QualityLevel > 4) AfterReal(Patience, Warn);
    }

    void Warn()
    {
        if (WorldPicture.IsHeldBack) Open();
    }

    public void Open()
    {
        if (!OptionsPanel.Object.Shown) return;
        (warning.Object.Active, closeButton.Object.Active) = (true, false);
        AfterReal(Read, ShowButton);
    }

    void ShowButton() => closeButton.Object.Active = true;

    public void Close()
    {
        Cancel(Warn);
        Cancel(ShowButton);
        warning.Object.Active = false;
    }
}
