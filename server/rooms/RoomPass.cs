namespace Quarv.Server;

/// <summary>Who a ticket lets in. The number stays when the player takes another name.</summary>
public readonly record struct RoomPass(string Name, string Number);
