/*
 * Fills the rows of a guild ranking, each with its rank, a mark for its place and a paper that
 * sets the player's own guild apart. A click fetches the guild by its ID and opens its
 * presentation once it has come.
 */
using Brimvale.Common.Guild;
using Brimvale.Engine.Interface;

namespace Brimvale.UI.Guilds;

public sealed class UIGuildsWithRankScroller(RecycledList list, Template row, IInstantiator instantiator)
    : GuildScroller<IGuildWithRank, UIGuildWithRankItem>(list, row, instantiator)
{
    protected override void Fill(UIGuildWithRankItem row, IGuildWithRank guild) => row.Initialize(guild);
}

/// <summary>A guild in the ranking. The first three have medals.</summary>
public sealed class UIGuildWithRankItem : Component
{
    const int LastShownRank = 999;

    UIGuildHeader _guildHeader;
    Text _rank;
    Image _paper;

    /// <summary>One for each of the first places, and one for all others.</summary>
    List<SceneObject> _rankTips = [];

    IGuildPanelHandler _panelHandler;
    IGuildService _guildService;
    IGuildWithRank _guildWithRank;

    void Construct(IGuildPanelHandler panelHandler, IGuildService guildService) =>
        (_panelHandler, _guildService) = (panelHandler, guildService);

    public void Initialize(IGuildWithRank guildWithRank)
    {
        _guildWithRank = guildWithRank;
        var (guild, rank) = (guildWithRank.GetGuildSummary(), guildWithRank.GetRank());
        _guildHeader.Refresh(guild.GetDetails());
        // Rank 999 is shown as "#999", rank 1000 as "-".
        _rank.Value = rank <= LastShownRank ? $"#{rank}" : "-";
        // Ranks count from 1 and indexes from 0. With four tips, rank 2 turns on the second, and
        // rank 57 is cut to 4 and turns on the last; the others are turned off, as a row may be
        // filled again.
        foreach (var (index, tip) in _rankTips.Index()) tip.SetActive(Math.Min(rank, _rankTips.Count) == index + 1);
        _paper.Sprite = guild.GetID() == _guildService.GetUserGuildInfo().GetID() ? "guild-row:teal" : "guild-row";
    }

    void BUTTON_ItemClicked() => _panelHandler.FetchSpecificGuild(_guildWithRank.GetGuildSummary().GetID(),
        guild => _panelHandler.OpenGuildHallPresentationPanel(guild).LogFailure(), onFailure: null);
}
