/*
 * Fills the rows of a list of join requests and reports clicks to whoever made the scroller. The
 * scroller hands its three callbacks to each row it fills; the row adds the user or the user ID
 * from its own request and decides nothing itself.
 */
using Brimvale.Common.Guild;
using Brimvale.Common.Players;
using Brimvale.Common.Time;
using Brimvale.Engine.Interface;
using Brimvale.UI.Customization;

namespace Brimvale.UI.Guilds;

public sealed class UIGuildApplicationsScroller(RecycledList list, Template row, IInstantiator instantiator,
    Action<IUserInfo> onItemClicked, Action<string> onYesClicked, Action<string> onNoClicked)
    : GuildScroller<IGuildJoinRequest, UIGuildApplicationItem>(list, row, instantiator)
{
    protected override void Fill(UIGuildApplicationItem row, IGuildJoinRequest request) =>
        row.Initialize(request, onItemClicked, onYesClicked, onNoClicked);
}

/// <summary>Somebody who wants to join, and since when.</summary>
public sealed class UIGuildApplicationItem : Component
{
    UIPlayerAvatarWithFrame _avatar;
    Text _nameText, _levelText, _dateText;

    IDateTimeService _dateTimeService;
    IGuildJoinRequest _joinRequest;
    Action<IUserInfo>? _onItemClicked;
    Action<string>? _onYesClicked, _onNoClicked;

    /// <summary>
    /// Read from the current request each time, so a row filled again with another request reports
    /// the new user. It needs Initialize to have run.
    /// </summary>
    IUserInfo User => _joinRequest.GetProfile().GetUserInfo();

    void Construct(IDateTimeService dateTimeService) => _dateTimeService = dateTimeService;

    public void Initialize(IGuildJoinRequest joinRequest, Action<IUserInfo>? onItemClicked, Action<string>? onYesClicked,
        Action<string>? onNoClicked)
    {
        (_joinRequest, _onItemClicked, _onYesClicked, _onNoClicked) = (joinRequest, onItemClicked, onYesClicked, onNoClicked);
        _avatar.ShowPlayer(User);
        _nameText.ShowPlayerName(User);
        _levelText.SetKey("guild.level.short", NumberFormatter.Format(joinRequest.GetProgress().GetLevel(), 1000));
        // The request gives its age and not its date, so the age is taken off the present time:
        // 86400 seconds give yesterday's date. Only the day is shown, in the short form of the
        // current culture.
        _dateText.Value = $"{_dateTimeService.Now.AddSeconds(-joinRequest.GetSecondsSinceRequest()):d}";
    }

    /// <summary>
    /// A callback that was given as null makes its click do nothing.
    /// </summary>
    void BUTTON_ItemClicked() => _onItemClicked?.Invoke(User);
    void BUTTON_Yes() => _onYesClicked?.Invoke(User.UserID);
    void BUTTON_No() => _onNoClicked?.Invoke(User.UserID);
}
