/*
 * Lists a guild's members and, in the player's own guild, opens the admin panel for the one
 * clicked. Whether a PlayerGuildHandler is present decides nearly everything: the layout, the
 * invitation, the response to clicks and whether guild changes are followed. Opening the panel and
 * later events both lead to RefreshMembers, which takes the members from the panel data and has
 * the list call Fill for its rows. OnGuildChanged therefore replaces the panel data before it
 * refreshes.
 */
using Brimvale.Common.BubblePopups;
using Brimvale.Common.Guild;
using Brimvale.Common.Localization;
using Brimvale.Common.Players;
using Brimvale.Engine.Interface;
using Brimvale.UI.Panels;
using Brimvale.UI.Widgets;

namespace Brimvale.UI.Guilds;

/// <summary>The hall's list of members. In the player's own guild a click on one shows what may be done with them.</summary>
public sealed class UIGuildHallMembersPanel : UIPanel<UIGuildHallMembersPanelData>, IUIGuildHallMembersPanel
{
    RecycledList _list;
    Template _memberItemPrefab;
    UIGuildInfoAdminPanel _adminPanel;

    /// <summary>One for the player's own guild, and one for another.</summary>
    Text _memberCountText, _otherMemberCountText;

    Text _guildIdText;
    SceneObject _inviteSection, _aloneNotice;
    Transform _copyButtonPivot;

    /// <summary>Where the list begins in another guild, which has no invitation.</summary>
    float _otherListTop = 100;

    float _adminPanelScrollCloseThreshold = 10;

    IInstantiator _instantiator;
    IGuildService _guildService;
    IGuildPanelHandler _guildPanelHandler;
    IGuildProgressionService _guildProgressionService;
    ILocalizationService _localizationService;
    IBubblePopupsService _bubblePopupsService;
    IUserInfoService _userInfoService;

    readonly UIListSpawnAnimationCoordinator _spawnCoordinator = new();
    List<IGuildMember> _members = [];
    /// <summary>
    /// The first is the layout's own margin, kept because OnShowStart overwrites it for other
    /// guilds. The second is the point from which OnScrollerScrolled measures.
    /// </summary>
    float _ownListTop, _scrollPositionWhenAdminOpened;

    bool IsOwnGuild => _panelData.PlayerGuildHandler != null;

    void Initialize(IInstantiator instantiator, IGuildService guildService, IGuildPanelHandler guildPanelHandler,
        IGuildProgressionService guildProgressionService, ILocalizationService localizationService, IUserInfoService userInfoService,
        IBubblePopupsService bubblePopupsService)
    {
        (_instantiator, _guildService, _guildPanelHandler) = (instantiator, guildService, guildPanelHandler);
        (_guildProgressionService, _localizationService) = (guildProgressionService, localizationService);
        (_userInfoService, _bubblePopupsService) = (userInfoService, bubblePopupsService);
    }

    public override void OnPanelCreated()
    {
        _ownListTop = _list.Margin.Top;
        _list.Scrolled += OnScrollerScrolled;
    }

    public override void OnShowStart()
    {
        _list.Margin = _list.Margin with { Top = IsOwnGuild ? _ownListTop : _otherListTop };
        // Fill asks the coordinator whether to animate, so the opening refresh has to run between
        // BeginRefresh and EndRefresh.
        _spawnCoordinator.BeginRefresh();
        RefreshMembers();
        _spawnCoordinator.EndRefresh();
        _list.Offset = 0;
        _adminPanel.Hide();
        // Subscribed before the fetch below, so that a change it brings reaches OnGuildChanged.
        _guildService.OnGuildChanged += OnGuildChanged;
        _guildProgressionService.OnGuildXpChanged += OnGuildXpChanged;

        // Others come, go and rise while the player looks elsewhere.
        if (IsOwnGuild) _guildService.FetchGuildData(null, null, displayError: false);
    }

    protected override void OnHideStart()
    {
        _guildService.OnGuildChanged -= OnGuildChanged;
        _guildProgressionService.OnGuildXpChanged -= OnGuildXpChanged;
    }

    /// <summary>Escape puts a member's actions away first.</summary>
    public override bool OnBackPressed() => _adminPanel.Hide() || base.OnBackPressed();

    /// <summary>
    /// The rows show weekly experience from the progression service, so they are filled again.
    /// </summary>
    void OnGuildXpChanged(long xp) => RefreshMembers();

    // Another guild's members don't change with the player's own.
    void OnGuildChanged()
    {
        if (!IsOwnGuild) return;
        // A player who has left or been removed has no list to look at. If there is a guild but no
        // handler, the old data stays.
        if (!_guildService.HasGuild()) Close();
        else if (_guildService.GetPlayerGuildHandler() is { } player)
        {
            (_panelData.PlayerGuildHandler, _panelData.Guild) = (player, player.GetGuild());
            // Comes after the new handler and guild are stored, since it reads them. The admin
            // panel then gets the same handler, so an open one doesn't go on with the old.
            RefreshMembers();
            _adminPanel.Refresh(player);
        }
    }

    void RefreshMembers()
    {
        // Set before the list is shown, because Fill looks members up in it by index.
        _members = _panelData.Guild.GetMembers();
        _list.Show(_members.Count, parent => _instantiator.Instantiate<UIGuildHallMemberItem>(_memberItemPrefab, parent), Fill);

        var capacity = _panelData.Guild.GetDetails().GetGuildInfo().GetCapacity();
        _memberCountText.SetKey("guild.members.count", _members.Count, capacity);
        _otherMemberCountText.SetKey("guild.members.count", _members.Count, capacity);
        _otherMemberCountText.Object.SetActive(!IsOwnGuild);
        _guildIdText.Value = _panelData.Guild.GetID();
        _inviteSection.SetActive(IsOwnGuild);
        // Appears only when the player is the sole member of their own guild, never for another
        // guild with one member.
        _aloneNotice.SetActive(IsOwnGuild && _members.Count == 1);
    }

    void Fill(UIGuildHallMemberItem item, int index)
    {
        var member = _members[index];
        var id = member.GetProfile().GetUserInfo().UserID;
        // Counts as 0 both when weekly experience hasn't been loaded and when this member has none
        // recorded.
        var weeklyXp = _guildProgressionService.GetPlayerWeeklyXp()?.GetValueOrDefault(id) ?? 0;
        item.Initialize(member, weeklyXp, isPlayer: id == _userInfoService.GetPlayerUserInfo().UserID, OnItemClicked);
        if (_spawnCoordinator.IsEnabled) item.PlaySpawnAnimation(_spawnCoordinator.Token, _spawnCoordinator.DelayFor(index));
    }

    void OnItemClicked(IGuildMember member, float posY)
    {
        // In another guild there is no handler, and a click does nothing.
        if (_panelData.PlayerGuildHandler is not { } player) return;
        _scrollPositionWhenAdminOpened = _list.Offset;
        _adminPanel.Show(member, player, posY);
    }

    /// <summary>
    /// Closes the admin panel once the list has moved far enough from where it stood at the click.
    /// With a threshold of 10 and an opening at 120, 125 keeps it open, while 110 or 130 closes it.
    /// Distance is measured from the opening and not from the last event, so slow scrolling adds up
    /// too.
    /// </summary>
    void OnScrollerScrolled()
    {
        if (Math.Abs(_list.Offset - _scrollPositionWhenAdminOpened) >= _adminPanelScrollCloseThreshold) _adminPanel.Hide();
    }

    void BUTTON_CopyGuildId()
    {
        World.Device.Clipboard = _panelData.Guild.GetID();
        _bubblePopupsService.ShowBlackTextBubble(_localizationService.GetTranslation("guild.members.copied"), _copyButtonPivot.Position);
    }

    void BUTTON_OnLeaveClick()
    {
        if (_panelData.PlayerGuildHandler is { } player) _guildPanelHandler.OpenLeavePopup(player).LogFailure();
    }
}
