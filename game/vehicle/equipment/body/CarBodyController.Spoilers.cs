using System.Numerics;
using Quarv.Engine;

namespace Quarv;

/// <summary>Three cars raise a spoiler when they are fast; it stays up.</summary>
public sealed partial class CarBodyController
{
    const float Fast = 120, Quick = 50, Rise = 0.2f;

    public SceneObject? spoVolan { get => field.Live(); set; }

    /// <summary>Where one of them rises to.</summary>
    public SceneObject? spoVolanTform { get => field.Live(); set; }
    public SceneObject? lfaSpoAnimObj { get => field.Live(); set; }
    public bool spoVolanBool;
    bool raised;

    public void SpoVolan(SceneObject spo)
    {
        if (parts?.currentCarName == "918") (spoVolan, spoVolanBool) = (spo, true);
    }

    void MoveSpoilers()
    {
        if (m_R is not { speed: >= Quick } car || parts is not { } body) return;
        if (spoVolanBool && car.speed >= Fast)
        {
            spoVolan?.LocalPosition += Rise * Vector3.UnitY;
            spoVolanBool = false;
        }
        if (raised) return;
        // Another one, or none, stays where it is.
        if (Object.Get<CarCustomizationTools>() is { stockSpoiler: not { Active: true } }) return;
        switch (body.currentCarName)
        {
            case "kseng" when car.speed >= Fast:
                if (spoVolanTform is { } up) spoVolan?.LocalPosition = up.LocalPosition;
                break;
            case "lfa": RaiseOwn(); break;
            default: return;
        }
        raised = true;
    }

    void RaiseOwn()
    {
        lfaSpoAnimObj?.Active = true;
        lfaSpoAnimObj?.Get<Animator>()?.SetBool("isOpen", true);
    }
}
