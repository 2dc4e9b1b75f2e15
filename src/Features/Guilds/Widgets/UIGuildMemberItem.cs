using Brimvale.Common.Guild;
using Brimvale.Common.Players;
using Brimvale.Common.Time;
using Brimvale.Engine.Interface;
using Brimvale.UI.Customization;

namespace Brimvale.UI.Guilds;

/// <summary>The members on a guild's card.</summary>
public sealed class UIGuildMemberScroller(RecycledList list, Template row, IInstantiator instantiator,
    Action<IGuildMember, float>? onItemClicked) : GuildScroller<IGuildMember, UIGuildMemberItem>(list, row, instantiator)
{
    protected override void Fill(UIGuildMemberItem row, IGuildMember member) => row.Initialize(member, onItemClicked);
}

/// <summary>A member of a guild: place, face, name, role, level, and a dot that tells how long they have been away.</summary>
public sealed class UIGuildMemberItem : Component
{
    Image _paper;
    Text _rankText, _nameText, _levelText;
    UIGuildRole _role;
    Shape _activityCircle;

    /// <summary>For somebody who was here just now, and then the longer they have been away.</summary>
    List<Color> _activityColors = [];

    UIPlayerAvatarWithFrame _newAvatarWithFrame;

    IDateTimeService _dateTimeService;
    IGuildService _guildService;
    IUserInfoService _userInfoService;

    IGuildMember _guildMember;
    Action<IGuildMember, float>? _onItemClicked;

    void Construct(IDateTimeService dateTimeService, IGuildService guildService, IUserInfoService userInfoService) =>
        (_dateTimeService, _guildService, _userInfoService) = (dateTimeService, guildService, userInfoService);

    /// <param name="onItemClicked">Hears the member, and how far down the window the row stands.</param>
    public void Initialize(IGuildMember member, Action<IGuildMember, float>? onItemClicked)
    {
        (_guildMember, _onItemClicked) = (member, onItemClicked);
        UpdateLayout();
    }

    void UpdateLayout()
    {
        var user = _guildMember.GetProfile().GetUserInfo();
        _paper.Sprite = UIGuildRole.RowOf(_guildMember.GetRole(), user.UserID == _userInfoService.GetPlayerUserInfo().UserID);
        _rankText.Value = $"{_guildMember.GetRank()}";
        _nameText.ShowPlayerName(user);
        _role.Show(_guildMember.GetRole());
        _levelText.SetKey("guild.level.short", NumberFormatter.Format(_guildMember.GetProgress().GetLevel(), 1000));
        _newAvatarWithFrame.ShowPlayer(user);
        UpdateActivity();
    }

    void UpdateActivity()
    {
        var daysAway = (int)(_dateTimeService.ServerNow - _guildMember.GetLastConnexion()).TotalDays;
        var index = _guildService.GetConfig().GetActivityIndexForInactiveDays(daysAway);
        _activityCircle.Color = _activityColors[Math.Min(index, _activityColors.Count - 1)];
    }

    void BUTTON_ItemClicked() => _onItemClicked?.Invoke(_guildMember, Transform.Position.Y);
}
