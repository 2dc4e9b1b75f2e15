/*
 * Shows a league's badge by putting its icon on an image; a later call replaces it.
 */
using Brimvale.Common.Pantheon;
using Brimvale.Engine.Interface;

namespace Brimvale.UI.Pantheon;

/// <summary>The badge of one league.</summary>
public sealed class UIPantheonLeagueItemView : Component
{
    Image _leagueIcon;

    public void UpdateLeagueData(IPantheonSeasonLeagueItem league) => _leagueIcon.Sprite = league.Icon;
}
