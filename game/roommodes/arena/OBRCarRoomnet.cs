using Quarv.Engine;
using Quarv.Wire;

namespace Quarv;

/// <summary>On every car of the arena: all weigh alike there, and give way when they are pushed.</summary>
public sealed class OBRCarRoomnet : CarVoice
{
    protected override void OnCreated()
    {
        base.OnCreated();
        view.On(CarCalls.Info, (_, _) => Dress());
    }

    protected override void OnStarted()
    {
        if (view.IsMine) view.Call(CarCalls.Info, RoomSession.Instance.Client.Name);
        else Object.Get<VHC_RoomnetNetwork>()?.GivesWay = true;
        Dress();
        KeepLightBar();
    }

    protected override void OnFrame()
    {
        if (!view.IsMine && ThisPlayer.Car?.Rigid.Mass is { } mass && Object.Get<RigidBody>() is { } body && body.Mass != mass) body.Mass = mass;
    }

    /// <summary>As its driver has made it, in a team match under the team's colour, which no wrap hides. His own record stays as it is.</summary>
    void Dress()
    {
        if (Object.Get<CarCustomization>() is not { } look || view.Owner is not { } owner) return;
        var made = view.IsMine ? Database.Instance.CarCustomizationInfos.GetValueOrDefault(Database.Instance.CurrentCar)
            : owner.Get<string>("data") is { Length: > 0 } card ? Utils.FromOthers<VxPlayerData>(card)?.carProperty : null;
        if (!OBRManager.isTeamMatch)
        {
            if (!view.IsMine && made is not null) look.LoadOnline(made);
            return;
        }
        var worn = Utils.FromJson<CarProperty>((made ?? new()).ToJson())!;
        worn.carBodyColor = OnlineBattleRoyaleSystem.TeamOf(owner) == 1 ? [1, 0, 0, 1, 0] : [1, 0.8f, 0, 1, 0];
        // Neither does what the factory has painted.
        (worn.currentWrap, worn.currentLunarIndex) = (-1, 0);
        look.LoadOnline(worn);
    }
}
