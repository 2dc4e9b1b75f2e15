/*
 * Adds sand at each wave or sub-wave start, but only while the component is enabled, since the
 * event is subscribed and released along with that. One stat switches the gift on, another sets
 * its size.
 */
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.HeroKits.Rickie;

/// <summary>His ultimate card: sand for nothing whenever enemies arrive.</summary>
public sealed class RickieUltimateCardSandBagBehaviour : UnitPassive
{
    RickieSandStacksBehaviour _sandStacksBehaviour;

    protected override void OnEnabled() => _inGameEventsContainer.OnWaveOrSubWaveStart += OnWaveOrSubWaveStart;

    protected override void OnDisabled() => _inGameEventsContainer.OnWaveOrSubWaveStart -= OnWaveOrSubWaveStart;

    void OnWaveOrSubWaveStart()
    {
        if (_unit.GetStat(SA.RickieSandSurge) <= 0) return;
        _sandStacksBehaviour.AddStacks(_unit.GetRoundedStat(SA.RickieSandSurgeStacksAmount));
        FlashCards(SA.RickieSandSurgeStacksAmount);
    }
}
