using Brimvale.Common.Players;
using Brimvale.Engine.Interface;

namespace Brimvale.UI.Customization;

public static class PlayerNames
{
    /// <summary>Shows a name as it was typed, or what the nameless are called: "You" where it is the player.</summary>
    public static void ShowPlayerName(this Text label, string? name, bool isOwn)
    {
        label.Rich = false;
        if (string.IsNullOrWhiteSpace(name)) label.SetKey(isOwn ? "events.you" : "events.nameless");
        else label.Value = name;
    }

    public static void ShowPlayerName(this Text label, IUserInfo? user) => label.ShowPlayerName(user?.Name, user?.IsLocalPlayer == true);
}
