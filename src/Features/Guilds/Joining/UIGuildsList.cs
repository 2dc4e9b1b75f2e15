using BackendHttp;
using Brimvale.Common.Guild;
using Brimvale.Engine.Interface;

namespace Brimvale.UI.Guilds;

/// <summary>Guilds to look at and to join.</summary>
public sealed class UIGuildsList : Component
{
    RecycledList _list;
    Template _uiGuildsListItem;
    UIGuildsListScroller _guildsScroller;
    List<string> _shown = [];

    void Initialize(IInstantiator instantiator) => _guildsScroller = new UIGuildsListScroller(_list, _uiGuildsListItem, instantiator);

    /// <summary>Begins with the first, unless these are the guilds that the player has before them already.</summary>
    public void Refresh(List<IGuildSummary> guilds)
    {
        List<string> ids = [.. guilds.Select(guild => guild.GetID())];
        if (ids.SequenceEqual(_shown)) _guildsScroller.KeepPlaceAndUpdateItems(guilds);
        else _guildsScroller.UpdateItems(guilds);
        _shown = ids;
    }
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
    IGuildExplorerService _explorer;
    IGuildSummary _guild;

    void Construct(IGuildPanelHandler panelHandler, IGuildExplorerService explorer) =>
        (_panelHandler, _explorer) = (panelHandler, explorer);

    public void Initialize(IGuildSummary guild)
    {
        _guild = guild;
        var details = guild.GetDetails();
        _guildHeader.Refresh(details);
        var isFull = details.GetMembersCount() >= details.GetGuildInfo().GetCapacity();

        // The guild's own record may be from before the player asked, or took that back.
        var isAsked = _explorer.GetJoinedRequests().Exists(asked => asked.GetID() == guild.GetID());
        _fullParent.SetActive(isFull);
        _joinedParent.SetActive(!isFull && isAsked);
        _defaultParent.SetActive(!isFull && !isAsked);
    }

    void BUTTON_ItemClicked() => _panelHandler.FetchSpecificGuild(_guild.GetID(), Open, onFailure: null);

    // Somebody may have let the player in since they asked. The search makes way for the yard as soon as the game knows.
    void Open(ITolvatGuild guild)
    {
        if (guild.GetDetails().GetPlayerStatus() == PlayerStatus.MEMBER) _panelHandler.FetchGuildData(null, null, null);
        else _panelHandler.OpenGuildHallJoinPanel(guild).LogFailure();
    }
}
