using Brimvale.Common.Guild;

namespace Brimvale.UI.Guilds;

/// <summary>Which buttons the head of the guild hall has.</summary>
public static class GuildHallButtonVisibility
{
    /// <param name="ExtendedHeight">There is a row of buttons that makes the head higher.</param>
    public readonly record struct Result(bool ShowSelf, bool ShowEdit, bool ShowJoin, bool ShowLeave, bool ExtendedHeight);

    public static Result Compute(EGuildHallTab tab, bool otherGuildMode, bool canEdit, bool canJoin, bool playerInGuild)
    {
        var showEdit = tab == EGuildHallTab.Hall && canEdit && playerInGuild;
        var showJoin = tab is EGuildHallTab.Hall or EGuildHallTab.Members && canJoin && otherGuildMode;
        return new Result(
            ShowSelf: tab != EGuildHallTab.Shop,
            ShowEdit: showEdit,
            ShowJoin: showJoin,
            ShowLeave: tab == EGuildHallTab.Members && !otherGuildMode && playerInGuild,
            ExtendedHeight: showEdit || showJoin);
    }
}
