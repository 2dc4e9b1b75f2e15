/*
 * Shows the best guilds in a box that folds, and the player's own guild in a row of its own.
 * Refresh takes a snapshot of the leaderboard, fills the lines and sets the height at once; a
 * click changes _opened and moves the height by a tween. If the player's guild is among the best,
 * its own row is hidden, the box stays open and clicks do nothing. Each line is a
 * UIGuildBossRaidSmallRankingGuild, which opens its guild when clicked.
 */
using System.Numerics;
using Brimvale.Common.Guild;
using Brimvale.Engine.Interface;

namespace Brimvale.UI.Guilds;

/// <summary>
/// The player's guild in the raid's ranking; a click unfolds the best guilds above it. Where it is one of those, they are always shown.
/// </summary>
public sealed class UIGuildBossRaidSmallRankingWidget : RaidView
{
    const float FoldSeconds = 0.5f;

    UIGuildBossRaidSmallRankingGuild _myGuild;
    List<UIGuildBossRaidSmallRankingGuild> _topGuilds = [];
    SceneObject _openedParent, _closedParent;

    /// <summary>Holds the best guilds, and cuts off what it has no room for. It grows upwards.</summary>
    Box _otherGuildsTr;

    IGuildService _guilds;
    IGuildBossRaidLeaderboardService _places;
    IGuildBossRaidLeaderboardItemData? _playerGuild;
    List<IGuildBossRaidLeaderboardItemData> _otherGuilds = [];
    Tween? _sizeTween;
    bool _opened;

    bool IsPlayerGuildShown => _playerGuild != null && _otherGuilds.Exists(guild => guild.GuildID == _playerGuild.GuildID);
    /// <summary>
    /// The height of the first line for each guild: 3 guilds at 40 make 120. With no guilds the sum
    /// is 0 and _topGuilds[0] is never read.
    /// </summary>
    float OpenedSize => _otherGuilds.Sum(_ => _topGuilds[0].GetComponent<Box>()!.Size.Y);

    void Construct(IGuildService guilds, IGuildBossRaidLeaderboardService places) => (_guilds, _places) = (guilds, places);

    public override void Refresh()
    {
        GatherGuildDatas();
        RefreshOtherGuilds();
        RefreshPlayerGuild();
        // A tween still running would go on towards a height worked out from the former guilds.
        _sizeTween?.Kill();
        SetHeight(_opened || IsPlayerGuildShown ? OpenedSize : 0);
        ShowState();
    }

    protected override void OnEnabled()
    {
        _opened = false;
        base.OnEnabled();
    }

    /// <summary>
    /// Takes no more guilds than there are lines to show them; further ones are left out.
    /// </summary>
    void GatherGuildDatas() => (_playerGuild, _otherGuilds) =
        (_places.PlayerGuildLeaderboardItem, [.. _places.GlobalLeaderboardItems.Take(_topGuilds.Count)]);

    void RefreshOtherGuilds()
    {
        foreach (var (index, line) in _topGuilds.Index())
        {
            line.Object.SetActive(index < _otherGuilds.Count);
            if (_otherGuilds.ElementAtOrDefault(index) is { } guild) line.Refresh(guild.GuildInfo, guild.GuildID, guild.Rank);
        }
    }

    void RefreshPlayerGuild()
    {
        _myGuild.Object.SetActive(!IsPlayerGuildShown);
        // A ranked entry with an empty ID counts as no entry. The guild's own details then stand
        // in, with rank -1, which the line shows as blank. With neither, the row keeps its former
        // content.
        if (_playerGuild is { GuildID: not "" } ranked) _myGuild.Refresh(ranked.GuildInfo, ranked.GuildID, ranked.Rank);
        else if (_guilds.GetPlayerGuildHandler() is { } guild)
            _myGuild.Refresh(guild.GetGuildDetails().GetGuildInfo(), guild.GetID() ?? "", rank: -1);
    }

    void ShowState()
    {
        var canFold = _otherGuilds.Count > 0 && !IsPlayerGuildShown;
        _openedParent.SetActive(canFold && _opened);
        _closedParent.SetActive(canFold && !_opened);
    }

    // A box without a height would take that of its content.
    void SetHeight(float height)
    {
        _otherGuildsTr.Object.SetActive(height > 0);
        _otherGuildsTr.Size = new Vector2(_otherGuildsTr.Size.X, height);
    }

    void BUTTON_Click()
    {
        // With no guilds there is nothing to unfold, and a box that holds the player's guild must
        // stay open.
        if (_otherGuilds.Count == 0 || IsPlayerGuildShown) return;
        _opened = !_opened;
        ShowState();
        _sizeTween?.Kill();
        // Starts from the present height, so a click halfway turns back without a jump: from 60 of
        // 120 it goes to 0, again in FoldSeconds.
        _sizeTween = World.Tweens.Between(_otherGuildsTr.Size.Y, _opened ? OpenedSize : 0, FoldSeconds, SetHeight)
            .Eased(Ease.EaseOutQuad).InRealTime().BoundTo(this);
    }
}

/// <summary>One guild of that ranking.</summary>
public sealed class UIGuildBossRaidSmallRankingGuild : Component
{
    Text _nameText, _rankText;
    UIGuildAvatar _guildAvatar;
    SceneObject? _playerGuildParent;

    IGuildPanelHandler _panels;
    IGuildService _guilds;
    string _guildID = "";

    void Construct(IGuildPanelHandler panels, IGuildService guilds) => (_panels, _guilds) = (panels, guilds);

    public void Refresh(IGuildInfo guild, string guildID, int rank)
    {
        _guildID = guildID;
        _nameText.Value = guild.GetName();
        _guildAvatar.Refresh(guild, _guilds);
        // A rank outside 1 to RaidRank.Last leaves the text empty, as -1 does for a guild without
        // a place.
        _rankText.Value = rank is >= 1 and <= RaidRank.Last ? $"#{rank}" : "";
        _playerGuildParent?.SetActive(_guilds.GetUserGuildInfo().GetID() == guildID);
    }

    void BUTTON_ItemClicked() => _panels.FetchSpecificGuild(
        _guildID, guild => _panels.OpenGuildHallPresentationPanel(guild).LogFailure(), onFailure: null);
}
