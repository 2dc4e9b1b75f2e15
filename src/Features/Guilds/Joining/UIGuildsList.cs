using Brimvale.Common.Guild;
using Brimvale.Engine.Interface;

namespace Brimvale.UI.Guilds;

/// <summary>Guilds to look at and to join.</summary>
public sealed class UIGuildsList : Component
{
    RecycledList _list;
    Template _uiGuildsListItem;
    UIGuildsListScroller _guildsScroller;

    void Initialize(IInstantiator instantiator) => _guildsScroller = new UIGuildsListScroller(_list, _uiGuildsListItem, instantiator);

    public void Refresh(List<IGuildSummary> guilds) => _guildsScroller.UpdateItems(guilds);
}

public sealed class UIGuildsListScroller(RecycledList list, Template row, IInstantiator instantiator)
    : GuildScroller<IGuildSummary, UIGuildsListItem>(list, row, instantiator)
{
    protected override void Fill(UIGuildsListItem row, IGuildSummary guild) => row.Initialize(guild);
}

/// <summary>A guild in the search, and whether it is full or the player has asked to join it.</summary>
public sealed class UIGuildsListItem : Component
{
    UIGuildHeader _guildHeader;
    SceneObject _joinedParent, _fullParent, _defaultParent;

    IGuildPanelHandler _panelHandler;
    IGuildSummary _guild;

    void Construct(IGuildPanelHandler panelHandler) => _panelHandler = panelHandler;

    public void Initialize(IGuildSummary guild)
    {
        _guild = guild;
        var details = guild.GetDetails();
        _guildHeader.Refresh(details);
        var isFull = details.GetMembersCount() >= details.GetGuildInfo().GetCapacity();
        var isAsked = details.GetPlayerPendingJoinData().GetJoinReqSent();
        _fullParent.SetActive(isFull);
        _joinedParent.SetActive(!isFull && isAsked);
        _defaultParent.SetActive(!isFull && !isAsked);
    }

    void BUTTON_ItemClicked() => _panelHandler.FetchSpecificGuild(
        _guild.GetID(), guild => _panelHandler.OpenGuildHallJoinPanel(guild).LogFailure(), onFailure: null);
}
