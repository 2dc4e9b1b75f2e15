using System.Collections;
using Brimvale.Common.PanelService;
using Brimvale.Engine.Animation;
using Brimvale.Features.Battle.Units;
using Brimvale.UI.Battle.Results;

namespace Brimvale.Features.Battle.Flow;

/// <summary>The end of a battle, after which no state is entered. It records the result at once, then shows it, and exits.</summary>
public abstract class ResultState : RoutineState
{
    const float FadeSeconds = 0.2f;
    const float CheerSeconds = 1;

    UnitsContainer _units;
    bool _skipDelay;

    protected IPanelService Panels { get; private set; }

    void Construct(IPanelService panels, UnitsContainer units) => (Panels, _units) = (panels, units);

    public void SkipDelay() => _skipDelay = true;

    /// <summary>Heroes who still stand cheer, and the field makes room for the panels.</summary>
    protected IEnumerator ShowVictory()
    {
        StopJourney();
        Music?.EndInVictory();
        foreach (var hero in _units.PlayerUnits)
        {
            if (hero.GetAttackable().isDead) continue;
            hero.StartRoutine(hero.Animation.PlayToIdle(ClipNames.Victory));
            foreach (var pet in hero.PetBehaviours) pet.StartRoutine(pet.Animation.PlayToIdle(ClipNames.Victory));
        }

        if (!_skipDelay) yield return Wait.Seconds(CheerSeconds);
        yield return FadeBattleOut();
    }

    protected IEnumerator ShowDefeat()
    {
        StopJourney();
        Music?.EndInDefeat();
        return FadeBattleOut();
    }

    void StopJourney()
    {
        Speed.SetSpeedMode(SpeedMode.Other);
        Journey?.ShowJourneyInProgressChanged(false);
    }

    // The hero must not stand behind his large self, nor the battlefield flash up between one panel and the next.
    IEnumerator FadeBattleOut()
    {
        while (Panels.IsPaused()) yield return null;
        Panels.Open<ResultCurtain>();
        foreach (var unit in _units.Units)
        {
            unit.GetComponentInChildren<GroupAlphaSpriteRenderer>()?.TweenAlpha(0, FadeSeconds);
            unit.CanvasOffsetBehaviour?.Content.SetActive(false);
            foreach (var pet in unit.PetBehaviours) pet.GetComponentInChildren<GroupAlphaSpriteRenderer>()?.TweenAlpha(0, FadeSeconds);
        }

        yield return Wait.Seconds(FadeSeconds);
    }
}
