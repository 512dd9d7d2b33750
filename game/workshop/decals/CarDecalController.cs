using System.Numerics;
using Quarv.Engine;

namespace Quarv;

/// <summary>
/// Places one picture at a time on the car in the workshop. It is in no record and in no cart before the player is content with it.
/// </summary>
public sealed class CarDecalController : SingletonBehaviour<CarDecalController>
{
    /// <summary>Half the height of a new picture, and the bounds for all.</summary>
    const float decalSize = 0.2f, Smallest = 0.03373822f, Largest = 1.65936f;
    const float Narrowest = 0.01f, Widest = 10;

    CarDecalSwipe? swipe;
    Quaternion upright;

    static CarCustomizationMarketManager? Shop => CarCustomizationMarketManager.Instance;
    static CarCustomization? Car => CarCustomizationMarketManager.Car;

    /// <summary>The chosen design; it waits for a click on the car until there is a <see cref="decal"/>.</summary>
    public string? decalName { get; private set; }

    /// <summary>The picture that is being placed.</summary>
    public CarDecalBlueprint? decal { get => field.Live(); private set; }

    /// <summary>Degrees about its own axis: 0 stands upright for whoever placed it.</summary>
    public float Turned { get; private set; }

    protected override void OnCreated()
    {
        base.OnCreated();
        GarageManager.carSpawned += ClearUnsaved;
    }

    protected override void OnDestroyed()
    {
        GarageManager.carSpawned -= ClearUnsaved;
        base.OnDestroyed();
    }

    /// <summary>How many are on the car, with those that are not paid yet.</summary>
    public static int DecalCountController() => Car?.Worn.carCurrentSticker?.Count(IsThere) ?? 0;

    public static bool IsThere(Decal? decal) => decal is { decalName.Length: > 0 };

    /// <summary>Takes a design into the hand. What was placed before and not kept goes.</summary>
    public bool AssignTextureTo(string key)
    {
        ClearUnsaved();
        if (DecalCountController() >= WorkShopDecalPriceInfo.Most) return false;
        decalName = key;
        return true;
    }

    public void ClearUnsaved()
    {
        decal?.Object.Destroy();
        (decal, decalName, swipe) = (null, null, null);
    }

    /// <summary>Sticks the chosen design to where a line of sight meets the paint.</summary>
    /// <param name="up">Of the camera: the picture stands upright for whoever looks through it.</param>
    /// <returns>Whether there was paint.</returns>
    public bool ShootHitscan(Vector3 eye, Vector3 way, Vector3 up)
    {
        if (decalName is not { } key || decal is not null || Car?.carDecalHandler is not { } car || car.Meet(eye, way) is not { } hit) return false;
        var space = car.Object.WorldPose.Rotation;
        upright = Facing(-hit.Normal, Vector3.Transform(up, Quaternion.Conjugate(space)));
        Turned = 0;
        decal = car.Draw(new()
        {
            decalName = key, decalPos = hit.Place, decalRot = Euler.From(upright), decalScale = Vector3.One, decalSize = decalSize, aspectRatio = 1,
            hitNormals = Vector3.Transform(hit.Normal, space), decalColor = Vector3.One,
        });
        // He has to see it, also when his options hide the decals of all cars.
        decal.Object.Active = true;
        decal.decalCount = int.MaxValue;
        return true;
    }

    static Quaternion Facing(Vector3 forward, Vector3 up)
    {
        var right = Vector3.Normalize(Vector3.Cross(up, forward));
        up = Vector3.Cross(forward, right);
        return Quaternion.CreateFromRotationMatrix(new(right.X, right.Y, right.Z, 0, up.X, up.Y, up.Z, 0, forward.X, forward.Y, forward.Z, 0, 0, 0, 0, 1));
    }

    /// <summary>The hand moves the picture along; it comes from where it took hold.</summary>
    public void Swipe(Vector3 eye, Vector3 way)
    {
        if (decal is { } held && Car?.carDecalHandler is { } car) (swipe ??= new(car, held)).Follow(eye, way);
    }

    public void EndSwipe() => swipe = null;

    public float Size => decal?.currentDecalInfo.decalSize ?? decalSize;

    public void ChangeColliderSize(float size) => decal?.Change(record => record.decalSize = Math.Clamp(size, Smallest, Largest));

    public void RotateAmount(float degrees)
    {
        Turned = degrees - 360 * MathF.Round(degrees / 360);
        decal?.Change(record => record.decalRot = Euler.From(upright * Euler.ToRotation(new(0, 0, Turned))));
    }

    public void DecalResetRot() => RotateAmount(0);

    public void DecalFlipping() => decal?.Change(record => record.aspectRatio = -record.aspectRatio);

    /// <summary>Makes it wider, or narrower with a negative number; a mirrored picture stays mirrored.</summary>
    public void DecalScaleSliderListener(float value) => decal?.Change(record =>
        record.aspectRatio = MathF.CopySign(Math.Clamp(MathF.Abs(record.aspectRatio) + value, Narrowest, Widest), record.aspectRatio));

    public void ChangeDecalColor(Vector3 colour) => decal?.Change(record => record.decalColor = colour);

    /// <summary>Puts the picture onto the car's list. One that is his stays there, any other waits in the cart.</summary>
    public void OnDecalSave()
    {
        if (decal is not { } placed || Car is not { } car || Shop is not { } shop) return;
        int place = car.Worn.carCurrentSticker?.Length ?? 0;
        var design = WorkShopDecalPriceInfo.DecalPrice[placed.decalTextureName];
        car.carDecalHandler!.Keep(placed);
        if (PriceOf(design) == 0)
        {
            car.Keep(Stick);
            DQManager.DailyQuestSubEventInvoke(DQSub.WearDecals, 1);
        }
        else
        {
            car.Change(Stick);
            shop.AddCartForDecal(CartInfo.Decal, PriceOf(design), design.isGold, place, design.decalName);
        }
        (decal, decalName, swipe) = (null, null, null);

        void Stick(CarProperty record) => record.carCurrentSticker = [.. record.carCurrentSticker ?? [], Deep<Decal>.Way.Copy(placed.currentDecalInfo)];
    }

    public static int PriceOf(DecalPriceInfo design) => WorkshopPrice.Of(design).Price;

    /// <summary>The row of a decal that is not paid yet.</summary>
    /// <param name="place">In the car's list. It stays the same until the purchase.</param>
    public static CartInfo? Unpaid(int place) => Shop?.cartInfos.FirstOrDefault(row => row.isDecal && row.decalCount == place);

    /// <summary>Takes a decal off the car; one that was paid is gone for good.</summary>
    public static void RemoveDecal(int place)
    {
        if (Shop is not { } shop || Car is not { } car || car.Worn is not { carCurrentSticker: { } all } worn || place >= all.Length) return;
        if (Unpaid(place) is { } row)
        {
            shop.RemoveCartForDecal(row.key, row);
            return;
        }
        Decal[] paid = [.. all.Where((decal, i) => i != place && IsThere(decal) && Unpaid(i) is null)];
        // What is worn keeps a gap, so that the rows of the cart still know their decals.
        car.Keep(record => record.carCurrentSticker = record == worn ? [.. all.Select((decal, i) => i == place ? new() : decal)] : paid);
    }
}
