/*
 * Fills one row of the hall's member list and reports clicks on it. Initialize can be called again
 * on the same row for another member, and sets each text, picture and colour anew, so nothing of
 * the former member stays. The spawn animation is separate: the list starts it after filling the
 * row, and disabling the row stops it.
 */
using Brimvale.Common.Guild;
using Brimvale.Common.Time;
using Brimvale.Engine.Interface;
using Brimvale.UI.Customization;
using Brimvale.UI.Widgets;

namespace Brimvale.UI.Guilds;

/// <summary>A member in the hall: who they are, what they have brought in this week, and when they were last there.</summary>
public sealed class UIGuildHallMemberItem : Component
{
    Image _paper, _onlineMark;
    Text _nameText, _powerText, _weeklyXpText, _lastSeenText;
    UIGuildRole _role;
    Text _roleText;
    UIPlayerAvatarWithFrame _avatar;
    SceneObject _animationRoot;
    Color _memberInfoTextColor = Palette.Quiet;
    Color _playerInfoTextColor = Palette.Sheen;
    Color _onlineStatusTextColor = Palette.Growth;
    Color _offlineStatusTextColor = Color.FromRgb(0xA3AFC9);

    IDateTimeService _dateTimeService;

    /// <summary>
    /// Created by the first PlaySpawnAnimation and then reused; null in a row that has never been
    /// animated.
    /// </summary>
    UISpawnScaleAnimator? _spawnScaleAnimator;
    IGuildMember _member;
    Action<IGuildMember, float> _onItemClicked;

    void Construct(IDateTimeService dateTimeService) => _dateTimeService = dateTimeService;

    /// <param name="onItemClicked">Hears the member, and how far down the window the row stands.</param>
    public void Initialize(IGuildMember member, long weeklyXp, bool isPlayer, Action<IGuildMember, float> onItemClicked)
    {
        (_member, _onItemClicked) = (member, onItemClicked);
        var user = member.GetProfile().GetUserInfo();
        _paper.Sprite = UIGuildRole.RowOf(member.GetRole(), isPlayer);
        _nameText.ShowPlayerName(user);
        _avatar.ShowPlayer(user);
        _role.Show(member.GetRole());
        _powerText.SetKey("guild.level.short", member.GetProgress().GetLevel());
        _weeklyXpText.Value = NumberFormatter.Format(weeklyXp);
        _roleText.Color = _powerText.Color = _weeklyXpText.Color = isPlayer ? _playerInfoTextColor : _memberInfoTextColor;

        // Whoever reads this is here.
        ShowLastSeen(isPlayer || member.IsOnline());
    }

    public void PlaySpawnAnimation(int token, float delay) =>
        (_spawnScaleAnimator ??= new UISpawnScaleAnimator(_animationRoot)).Play(token, delay);

    protected override void OnDisabled() => _spawnScaleAnimator?.Stop();

    /// <summary>
    /// The online state wins over the time of the last visit. Otherwise the elapsed time is cut
    /// down to whole units: 59 minutes stay minutes, 90 minutes become 1 hour, and 47 hours become
    /// 1 day. A last visit later than the server's clock gives a negative time, shown as 0 minutes.
    /// </summary>
    void ShowLastSeen(bool isOnline)
    {
        _onlineMark.Sprite = isOnline ? "dot-done" : "dot-empty";
        _lastSeenText.Color = isOnline ? _onlineStatusTextColor : _offlineStatusTextColor;
        var elapsed = _dateTimeService.ServerNow - _member.GetLastConnexion();
        if (isOnline) _lastSeenText.SetKey("guild.members.online");
        else if (elapsed.TotalHours < 1) _lastSeenText.SetKey("guild.members.minutes", Math.Max(0, (int)elapsed.TotalMinutes));
        else if (elapsed.TotalHours < 24) _lastSeenText.SetKey("guild.members.hours", (int)elapsed.TotalHours);
        else _lastSeenText.SetKey("guild.members.days", (int)elapsed.TotalDays);
    }

    /// <summary>
    /// The height is read at the click, since scrolling moves the row after it was filled.
    /// </summary>
    void BUTTON_ItemClicked() => _onItemClicked(_member, Transform.Position.Y);
}
