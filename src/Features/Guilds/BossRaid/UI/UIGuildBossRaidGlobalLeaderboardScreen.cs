/*
 * Lists guilds by their standing in the raid, with the player's own guild added when the server's
 * list lacks it. When the screen opens, it reads the leaderboard service, chooses whether to show
 * a notice, and passes the rows to a scroller built once in Construct. The scroller tells which
 * row is the player's and fills each row from its guild's data. A row keeps that data for later
 * layout updates and for the click that opens the guild's panel.
 */
using Brimvale.Common.Guild;
using Brimvale.Engine.Interface;
using Brimvale.UI.Panels;
using Brimvale.UI.Widgets;

namespace Brimvale.UI.Guilds;

/// <summary>The guilds, by how far they have got in the raid.</summary>
public sealed class UIGuildBossRaidGlobalLeaderboardScreen : UIPanel, IUIGuildBossRaidGlobalLeaderboardScreen
{
    UIListNotice _globalEmpty;
    RecycledList _list;
    Template _globalRankItem, _separatorItem;
    Image _avatarIcon;

    IGuildBossRaidLeaderboardService _places;
    IGuildBossRaidService _raid;
    IGuildBossRaidVisualConfig _looks;
    UIGuildBossRaidGuildsWithRankScroller _globalScroller;

    void Construct(IGuildBossRaidLeaderboardService places, IInstantiator instantiator, IGuildBossRaidService raid,
        IGuildBossRaidVisualConfig looks)
    {
        (_places, _raid, _looks) = (places, raid, looks);
        // The list and templates are handed over here, so they must be set before Construct runs.
        _globalScroller = new UIGuildBossRaidGuildsWithRankScroller(_list, _globalRankItem, _separatorItem, instantiator, places);
    }

    public override void OnShowStart()
    {
        RefreshGlobal();
        RefreshAvatar();
    }

    public void RefreshGlobal()
    {
        var (guilds, own) = (_places.GlobalLeaderboardItems, _places.PlayerGuildLeaderboardItem);
        // True when the one guild listed is the player's own. It then has nobody to compare with
        // and gets a notice of its own, though its row is still listed.
        var isAlone = guilds is [var only] && only.GuildID == own?.GuildID;
        if (guilds.Count > 0 && !isAlone) _globalEmpty.Hide();
        else _globalEmpty.ShowEmpty(isAlone ? "guild.ranking.alone" : "raid.guilds.empty");

        // It may stand behind those whom the server lists.
        var isAdded = own is { GuildID: not "" } && !guilds.Exists(guild => guild.GuildID == own.GuildID);
        // The own guild goes last and into a new list, which leaves the service's list unchanged:
        // A and B with own guild C become A, B, C.
        _globalScroller.UpdateItems(isAdded ? [.. guilds, own!] : guilds);
    }

    /// <summary>
    /// Shows the icon of the raid's prize, whatever the field's name suggests.
    /// </summary>
    public void RefreshAvatar() => _avatarIcon.Sprite = _looks.GetPrizeOf(_raid).GetIcon();
}

public sealed class UIGuildBossRaidGuildsWithRankScroller(RecycledList list, Template row, Template separator,
    IInstantiator instantiator, IGuildBossRaidLeaderboardService places)
    : GuildRankScroller<IGuildBossRaidLeaderboardItemData, UIBossGuildWithRankItem>(list, row, separator, instantiator)
{
    /// <summary>
    /// Asks the service anew each time, so a change of the player's guild needs no new scroller.
    /// </summary>
    protected override bool IsOwn(IGuildBossRaidLeaderboardItemData guild) => guild.GuildID == places.PlayerGuildLeaderboardItem?.GuildID;
    protected override void Fill(UIBossGuildWithRankItem row, IGuildBossRaidLeaderboardItemData guild) => row.Initialize(guild);
}

/// <summary>A guild, the boss's level that it fights, and how much of him is left.</summary>
public sealed class UIBossGuildWithRankItem : Component
{
    RaidRank _rank;
    SceneObject? _playerGuildParent;
    Image _bossIcon;
    UIProgressBar _bossHealth;
    Text _bossLevel, _nameText;
    string _bossLevelTemplate = "raid.level";
    UIGuildAvatar _avatar;

    IGuildPanelHandler _panels;
    IGuildService _guilds;
    IGuildBossRaidService _raid;
    IGuildBossRaidVisualConfig _looks;
    /// <summary>
    /// Set by Initialize, which must come before UpdateLayout or a click, since both read it.
    /// </summary>
    IGuildBossRaidLeaderboardItemData _guildRaidData;

    void Construct(IGuildPanelHandler panels, IGuildService guilds, IGuildBossRaidService raid, IGuildBossRaidVisualConfig looks) =>
        (_panels, _guilds, _raid, _looks) = (panels, guilds, raid, looks);

    public void Initialize(IGuildBossRaidLeaderboardItemData guild)
    {
        _guildRaidData = guild;
        // The icon follows the raid that is shown, not the guild; level and health come from the
        // guild's own data in UpdateLayout.
        _bossIcon.Sprite = _looks.GetBossConfig(_raid.GetShownRaid().BossID).BossIcon;
        UpdateLayout();
    }

    public void UpdateLayout()
    {
        _rank.Show(_guildRaidData.Rank);
        _playerGuildParent?.SetActive(_guilds.GetUserGuildInfo().GetID() == _guildRaidData.GuildID);
        _nameText.Value = _guildRaidData.GuildInfo.GetName();
        _avatar.Refresh(_guildRaidData.GuildInfo, _guilds);
        _bossLevel.SetKey(_bossLevelTemplate, _guildRaidData.BossData.Index);
        _bossHealth.Amount = _guildRaidData.BossData.HealthLeft;
    }

    /// <summary>
    /// The row holds leaderboard data, so the guild itself is fetched first and the panel opens
    /// when it arrives. With no failure handler given, a failed fetch does nothing further here.
    /// </summary>
    void BUTTON_ItemClicked() => _panels.FetchSpecificGuild(
        _guildRaidData.GuildID, guild => _panels.OpenGuildHallPresentationPanel(guild).LogFailure(), onFailure: null);
}
