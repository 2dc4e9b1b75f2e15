/*
 * Fills the chat's cells, with one class for each kind of entry: messages, system events and join
 * requests. AChatCell.Initialize resets a cell's scale and then calls Show with the entry and its
 * neighbours. Each Show casts the entry to its own type, relying on UIGuildChatItem to have chosen
 * the template by that type. A message also drives a ChatMessageHeader, which in turn drives a
 * ChatTime. The join request keeps the profile it was last given, because its buttons need the
 * user's ID later.
 */
using BackendHttp;
using Brimvale.Common.Customization;
using Brimvale.Common.Guild;
using Brimvale.Common.Localization;
using Brimvale.Common.Players;
using Brimvale.Common.Time;
using Brimvale.Engine.Interface;
using Brimvale.UI.Customization;

namespace Brimvale.UI.Guilds;

/// <summary>What somebody said, in a bubble.</summary>
public sealed class UIGuildChatMessage : AChatCell
{
    ChatMessageHeader _header;
    Text _text;

    /// <summary>The tail of a run's last bubble.</summary>
    SceneObject _lastMessageIndicator;

    protected override void Show(IGuildChatMessageData data, IGuildChatMessageData? previous, IGuildChatMessageData? next)
    {
        var message = (IGuildChatMessage)data.GetMessageObject();
        _text.Value = message.GetContent();
        // A missing neighbour ends a run too. With A, A and B writing on one day, the first bubble
        // has a header, the second a tail, and the third both. GetCellViewSize adds the header's
        // height by the same test, so the two must stay in step.
        _lastMessageIndicator.SetActive(!UIGuildChatItem.IsSameRun(data, next));
        var isFirst = !UIGuildChatItem.IsSameRun(data, previous);
        _header.Object.SetActive(isFirst);
        if (isFirst) _header.Init(message.GetSenderUserInfo()?.GetUserInfo(), data.GetCreatedDate());
    }
}

/// <summary>Who begins to talk, and when.</summary>
public sealed class ChatMessageHeader : Component
{
    UIPlayerAvatarWithFrame _avatar;
    Text _userName;
    ChatTime _time;

    ICustomizationService _customization;

    void Construct(ICustomizationService customization) => _customization = customization;

    /// <summary>
    /// The sender's data may be missing, and then the default avatar and frame stand in.
    /// </summary>
    public void Init(IUserInfo? user, DateTime creationDate)
    {
        _avatar.ShowAvatar(user?.GetAvatarDefinition() ?? _customization.GetDefaultAvatarDefinition());
        _avatar.ShowFrame(user?.GetFrameDefinition() ?? _customization.GetDefaultFrameDefinition());
        _userName.ShowPlayerName(user);
        _time.Init(creationDate);
    }
}

/// <summary>When something was said: the time of day, or how many days ago.</summary>
public sealed class ChatTime : Component
{
    Text _text;
    StringWithTranslation _yesterdayKey = "guild.chat.yesterday";
    StringWithTranslation _daysAgoKey = "guild.chat.daysAgo";

    IDateTimeService _dateTimeService;
    TimeProvider _deviceTime;

    void Initialize(IDateTimeService dateTimeService, TimeProvider deviceTime) =>
        (_dateTimeService, _deviceTime) = (dateTimeService, deviceTime);

    /// <param name="time">In the device's local time.</param>
    public void Init(DateTime time)
    {
        // Only labels the value as UTC and leaves its clock time alone; ConvertTimeFromUtc throws
        // on a value of kind Local.
        var now = DateTime.SpecifyKind(_dateTimeService.ServerNow, DateTimeKind.Utc);
        // Counts calendar days in the device's zone, not spans of 24 hours: what was said at 23:50
        // is from yesterday at 00:10. In a zone two hours ahead, 22:30 UTC on the 4th is already
        // the 5th. Zero or less shows the time, which also covers a message dated later than the
        // server's now.
        switch ((TimeZoneInfo.ConvertTimeFromUtc(now, _deviceTime.LocalTimeZone).Date - time.Date).Days)
        {
            case <= 0:
                _text.Value = $"{time:HH:mm}";
                break;
            case 1:
                _text.Key = _yesterdayKey.Key;
                break;
            case var days:
                _text.SetKey(_daysAgoKey.Key, days);
                break;
        }
    }
}

public enum ESystemMessageType { JOIN, LEAVE, LEADER_PROMOTION, COLEADER_PROMOTION, COLEADER_RETROGRADED, KICK }

/// <summary>A line that tells who came, went or rose.</summary>
public sealed class UIGuildChatSystemMessage : AChatCell
{
    Text _text;

    ILocalizationService _texts;

    void Initialize(ILocalizationService texts) => _texts = texts;

    protected override void Show(IGuildChatMessageData data, IGuildChatMessageData? previous, IGuildChatMessageData? next)
    {
        var happening = (IGuildSystemEvent)data.GetMessageObject();
        var user = NameOf(happening.GetUserDisplayName());
        var type = TypeOf(happening);
        // The text takes two values. The second is the new role's name for a promotion and
        // otherwise the admin's name, where a blank one becomes the text for the nameless.
        _text.SetKey(KeyOf(type), user, type switch
        {
            ESystemMessageType.LEADER_PROMOTION => _texts.GetTranslation(GuildRoles.TextKey(GuildRoleEnum.Leader)),
            ESystemMessageType.COLEADER_PROMOTION => _texts.GetTranslation(GuildRoles.TextKey(GuildRoleEnum.CoLeader)),
            _ => NameOf(happening.GetAdminDisplayName()),
        });
    }

    /// <summary>
    /// A role change is judged by the new role alone: Leader and CoLeader count as promotions, and
    /// anything else as a step down. A ban reads as a kick, and an event type not named here as a
    /// join.
    /// </summary>
    static ESystemMessageType TypeOf(IGuildSystemEvent happening) => happening.GetEventType() switch
    {
        GuildSystemEventType.LEFT => ESystemMessageType.LEAVE,
        GuildSystemEventType.KICK or GuildSystemEventType.BAN => ESystemMessageType.KICK,
        GuildSystemEventType.ROLE_CHANGE => GuildRoles.Parse(happening.GetRoleChangeDetails()?.GetNewRole()) switch
        {
            GuildRoleEnum.Leader => ESystemMessageType.LEADER_PROMOTION,
            GuildRoleEnum.CoLeader => ESystemMessageType.COLEADER_PROMOTION,
            _ => ESystemMessageType.COLEADER_RETROGRADED,
        },
        _ => ESystemMessageType.JOIN,
    };

    static string KeyOf(ESystemMessageType type) => type switch
    {
        ESystemMessageType.LEAVE => "guild.chat.leave",
        ESystemMessageType.LEADER_PROMOTION => "guild.chat.leader",
        ESystemMessageType.COLEADER_PROMOTION => "guild.chat.coLeader",
        ESystemMessageType.COLEADER_RETROGRADED => "guild.chat.demoted",
        ESystemMessageType.KICK => "guild.chat.kick",
        _ => "guild.chat.join",
    };

    string NameOf(string name) => string.IsNullOrWhiteSpace(name) ? _texts.GetTranslation("events.nameless") : name;
}

/// <summary>Somebody who wants to join, for leaders to answer.</summary>
public sealed class UIJoinRequestMessage : AChatCell
{
    Text _userName, _level;
    UIPlayerAvatarWithFrame _avatar;

    IGuildService _guildService;
    IRankedUserInfo _rankedUserInfo;

    void Construct(IGuildService guildService) => _guildService = guildService;

    protected override void Show(IGuildChatMessageData data, IGuildChatMessageData? previous, IGuildChatMessageData? next)
    {
        var request = (IGuildJoinRequest)data.GetMessageObject();
        _rankedUserInfo = request.GetProfile();
        _userName.ShowPlayerName(_rankedUserInfo.GetUserInfo());
        _avatar.ShowPlayer(_rankedUserInfo.GetUserInfo());
        _level.SetKey("guild.level.short", request.GetProgress().GetLevel());
    }

    /// <summary>
    /// Both buttons go through Answer, and a failure brings the cell back through
    /// PlayShowAnimation.
    /// </summary>
    void BUTTON_Yes() => Answer((management, user) => management.AcceptJoinRequest(user, onFailure: PlayShowAnimation));
    void BUTTON_No() => Answer((management, user) => management.RejectJoinRequest(user, onFailure: PlayShowAnimation));

    // The answer takes the request off the list.
    void Answer(Action<IGuildManagementHandler, string> answer)
    {
        // The cell shrinks at once, without waiting for the service. Running tweens are ended
        // first, or they would go on changing the same scale.
        Transform.KillTweens();
        Transform.ScaleTo(0, 0.2f).Eased(Ease.EaseInBack).InRealTime();
        if (_guildService.GetPlayerGuildHandler() is { } guild) answer(guild.GetManagementHandler(), _rankedUserInfo.GetUserInfo().UserID);
    }

    void PlayShowAnimation()
    {
        // The failure may be reported after the cell is gone.
        if (IsDestroyed) return;
        Transform.KillTweens();
        Transform.ScaleTo(1, 0.2f).Eased(Ease.EaseOutBack).InRealTime();
    }
}
