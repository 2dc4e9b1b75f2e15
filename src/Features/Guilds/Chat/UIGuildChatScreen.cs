/*
 * Runs the guild chat: it polls the feed, lists the entries and sends what the player types.
 * OnShowStart subscribes to the guild and feed services and draws what they already hold; OnUpdate
 * then asks for the feed at a configured interval. The feed's events lead to OnMessageReceived,
 * which hands the entries to the scroller, has them marked as seen and picks the notice for an
 * empty list. Initialize must come before OnPanelCreated, whose scroll handler uses the scroller
 * made there.
 */
using Brimvale.Common.Guild;
using Brimvale.Engine.Interface;
using Brimvale.UI.Panels;

namespace Brimvale.UI.Guilds;

/// <summary>What the guild says and does, the newest at the bottom, and a line to say something oneself.</summary>
public sealed class UIGuildChatScreen : UIPanel<UIGuildChatScreenData>, IUIGuildChatScreen
{
    TextField _chatInputField;
    Button _sendButton;
    Image _sendPaper;
    UIGuildAvatar _guildAvatar;
    Text _guildName, _membersOnline;
    RecycledList _list;
    UIGuildChatItem _uiGuildsChatItem;
    SceneObject _downButton;
    UIListNotice _notice;

    IGuildService _guildService;
    IGuildFeedService _guildFeedService;
    IGuildPanelHandler _guildPanelHandler;

    UIGuildChatScroller _chatScroller;
    /// <summary>
    /// Zero until the first fetch is asked for, which makes that fetch due at once and lets
    /// RefreshNotice tell loading from empty.
    /// </summary>
    double _nextRefresh;
    /// <summary>
    /// Set by a failed fetch and cleared by the feed's next event; it shows only while the list is
    /// empty.
    /// </summary>
    bool _isCutOff;

    void Initialize(IGuildService guildService, IGuildFeedService guildFeedService, IGuildPanelHandler guildPanelHandler,
        IInstantiator instantiator)
    {
        (_guildService, _guildFeedService, _guildPanelHandler) = (guildService, guildFeedService, guildPanelHandler);
        _chatScroller = new UIGuildChatScroller(_list, _uiGuildsChatItem, instantiator);
    }

    public override void OnPanelCreated()
    {
        _list.Scrolled += RefreshDownButtonVisibility;
        _chatInputField.Changed += _ => RefreshSendButton();
    }

    public override void OnShowStart()
    {
        _guildService.OnGuildChanged += OnGuildChanged;
        _guildFeedService.OnDataChanged += OnMessageReceived;
        _guildFeedService.OnJoinRequestReceived += OnMessageReceived;
        _chatInputField.MaxLength = _guildService.GetConstants().GetMaxMessageLength();
        RefreshGuildInfos();
        RefreshSendButton();
        OnMessageReceived();
    }

    protected override void OnHideStart()
    {
        _guildService.OnGuildChanged -= OnGuildChanged;
        _guildFeedService.OnDataChanged -= OnMessageReceived;
        _guildFeedService.OnJoinRequestReceived -= OnMessageReceived;
    }

    protected override void OnUpdate()
    {
        if (Clock.RealTime < _nextRefresh) return;
        // Moved on before the fetch, so a failing one is not repeated each frame: with a delay of
        // 5 seconds, a fetch at 12 allows the next at 17.
        _nextRefresh = Clock.RealTime + _guildFeedService.GetConfig().GetChatRefreshDelaySeconds();
        _guildFeedService.FetchFeed(displayError: false, () =>
        {
            _isCutOff = true;
            if (!IsDestroyed) RefreshNotice();
        });
    }

    void OnGuildChanged()
    {
        if (_guildService.HasGuild()) RefreshGuildInfos();
        else Close();
    }

    void RefreshGuildInfos()
    {
        var details = (_guildService.GetPlayerGuildHandler() ?? _panelData.PlayerGuildHandler).GetGuildDetails();
        _guildName.Value = details.GetGuildInfo().GetName();
        // At least one, since whoever reads this is online.
        _membersOnline.SetKey("guild.chat.online", Math.Max(1, details.GetMembersOnline()));
        _guildAvatar.Refresh(details.GetGuildInfo(), _guildService);
    }

    void OnMessageReceived()
    {
        _isCutOff = false;
        var own = _guildService.GetPlayerGuildHandler();
        var entries = _guildFeedService.GetChatMessageDatas(own != null && (own.PlayerIsLeader() || own.PlayerIsCoLeader()));
        // Worked out before RefreshChat, which marks the entries as seen. An empty list does not
        // count, so the first filling sets off no extra fetch; later, an unseen system entry means
        // the members may have changed.
        var tellsOfMembers = _chatScroller.Count > 0
            && entries.Exists(entry => !entry.GetSeen() && entry.GetChatMessageType() == ChatMessageType.System);
        RefreshChat(entries);
        RefreshNotice();
        if (tellsOfMembers) _guildService.FetchGuildData(null, null, displayError: false);
    }

    void RefreshChat(List<IGuildChatMessageData> entries)
    {
        // An unchanged list ends here, so nothing is marked and the last view stays. The marking
        // follows the update because a cell hops only for an unseen entry.
        if (!_chatScroller.UpdateItems(entries)) return;
        foreach (var entry in entries) entry.SetSeen();
        _guildService.SetLastViewAsNow(GuildLastViewEnum.CHAT_MESSAGE);
        RefreshDownButtonVisibility();
    }

    void RefreshNotice()
    {
        // The order matters: entries outrank any notice, and a failure outranks both loading and
        // empty.
        if (_chatScroller.Count > 0) _notice.Hide();
        else if (_isCutOff) _notice.ShowCutOff();
        else if (_nextRefresh == 0) _notice.ShowLoading();
        else _notice.ShowEmpty("guild.chat.empty");
    }

    void RefreshDownButtonVisibility() => _downButton.SetActive(!_chatScroller.IsAtBottom());

    void RefreshSendButton()
    {
        var hasWords = !string.IsNullOrWhiteSpace(_chatInputField.Value);
        _sendPaper.Sprite = hasWords ? "ui-button-positive" : "ui-button-positive:common";
        _sendButton.Interactable = hasWords;
    }

    void INPUT_Submitted(string words)
    {
        BUTTON_SendMessage();
        _chatInputField.Focus();
    }

    void BUTTON_SendMessage()
    {
        var words = _chatInputField.Value.Trim();
        if (words == "") return;
        // Standing at the newest entry makes the scroller follow, so the player's own message
        // comes into view when it arrives.
        BUTTON_Down();
        _chatInputField.Value = "";
        RefreshSendButton();
        _guildFeedService.SendChatMessage(words, onFailure: () =>
        {
            // What the player has begun to say meanwhile goes first.
            if (IsDestroyed || _chatInputField.Value != "") return;
            _chatInputField.Value = words;
            RefreshSendButton();
        });
    }

    /// <summary>The guild's card tells who is here, and has all applications.</summary>
    Task BUTTON_Guild() =>
        _guildPanelHandler.OpenManagedGuildInfoPopup(_guildService.GetPlayerGuildHandler() ?? _panelData.PlayerGuildHandler);

    void BUTTON_Down() => _chatScroller.SetScrollPositionToIndexImmediate(0);
}
