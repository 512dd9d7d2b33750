using Quarv.Engine;
using Quarv.Managers;

namespace Quarv;

/// <summary>A code that somebody gave him. The reward comes by the road on which support gives things back.</summary>
public static class RedeemCodeSystem
{
    /// <returns>What to tell him, and whether it is his now.</returns>
    public static async Task<(string Outcome, bool IsTaken)> RedeemToken(string code)
    {
        var reply = await API.EmitRedeemCode(new(code)).OrNone();
        if (reply is { Success: true, code: 1, dataToRestore: { } gift })
        {
            DataRestore.dataToRestore = gift;
            Scenes.Find<PlayerManager>()?.FetchGift();
        }
        return reply switch
        {
            null => ("Nobody answers. Try again in a moment", false),
            { Success: true, code: -1 } => ("No such code", false),
            { Success: true, code: 0 } => ("This code has already been used", false),
            { Success: true, code: 1 } => ("Success!", true),
            { Desc: "too many tries" } => ("Too many tries. Wait a while, then try again", false),
            _ => ("Unknown error!", false),
        };
    }
}
