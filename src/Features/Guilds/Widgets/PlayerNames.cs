using Brimvale.Common.Players;
using Brimvale.Engine.Interface;

namespace Brimvale.UI.Guilds;

static class PlayerNames
{
    /// <summary>Shows a name as it was typed, or what the nameless are called: "You" where it is the player.</summary>
    public static void ShowPlayerName(this Text label, IUserInfo? user)
    {
        label.Rich = false;
        if (string.IsNullOrWhiteSpace(user?.Name)) label.SetKey(user?.IsLocalPlayer == true ? "events.you" : "guild.nameless");
        else label.Value = user.Name;
    }
}
