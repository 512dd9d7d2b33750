namespace Quarv;

/// <summary>Puts into a request who sends it and from where, at the moment when it is written.</summary>
static class Sender
{
    public static object? Sign(object? data)
    {
        var save = Database.Instance;
        if (data is Request request)
        {
            (request.UserId, request.IdNumber, request.Username) = (save.UserId, save.IdNumber, save.Username);
            request.huawei_id = save.HuaweiID;
            (request.GameCenterId, request.GameCenterIdNew) = (save.GameCenterId, save.GameCenterNewId);
            (request.DeviceId, request.Version, request.LocalKayitVersiyon) = (PlatformAccount.Device, AppVersion.Text, save.LocalKayitVersiyon);
        }
        if (data is GenericRoomRequest queue)
            (queue.region, queue.roomnetID, queue.roomnetVersion, queue.icon) =
                (RoomnetRegionSelector.Region, save.Username, AuthenticationRoomnet.VERSION, save.CurrentIcon);
        if ((data as GameRequestInfo ?? (data as FreeRoomRequest)?.data) is { } invitation) invitation.region = Prefstore.GetString("bestRegion");
        return data;
    }

    /// <summary>Only replies about the player's own account come here: nothing else may change who he is.</summary>
    public static void Adopt(Response reply) =>
        (Database.Instance.UserId, Database.Instance.IdNumber) = (reply.UserId ?? "", reply.IdNumber ?? "");
}
