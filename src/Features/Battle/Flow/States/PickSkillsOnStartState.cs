/*
 * Compares the picks allowed with those already counted on each entry, and moves on to either a
 * pick or the exit; whatever follows a pick must lead back here for the next check.
 */
using Brimvale.Common.Campaign;
using Brimvale.Common.FSM;
using Brimvale.Common.GameConfigs.Configs;

namespace Brimvale.Features.Battle.Flow;

/// <summary>Grants the card picks that the hero has before the first run; it is entered again after each of them.</summary>
public sealed class PickSkillsOnStartState(
    IGameSpeedHandler speed, IMainChaptersBattleService battle, GameConfig config, JourneyInProgress journey) : IState
{
    Action? _pickSkillTransition;
    Action? _exitTransition;
    int _skillsPickedOnStart;

    bool EverybodyPicks => config.PickSkillOnStartConfig.PickCardOnStart;

    public void SetPickSkillTransition(Action transition) => _pickSkillTransition = transition;

    public void SetExitTransition(Action transition) => _exitTransition = transition;

    public bool IsExtraPick() => !EverybodyPicks || _skillsPickedOnStart > 1;

    public void OnEnter()
    {
        speed.SetSpeedMode(SpeedMode.Balls);
        journey.FadeJourneyInProgressLabel(false);
        var allowed = battle.GetPlayerUnitWithStats().StatsContainer[SA.SkillPickOnStart];
        if (EverybodyPicks && battle.GetChapterIndex() > 0) allowed += 1;
        if (allowed <= _skillsPickedOnStart)
        {
            _exitTransition?.Invoke();
            return;
        }

        // Counted before the transition, so that IsExtraPick and the next entry already include
        // this pick. With a stat of 1, PickCardOnStart set and chapter index 1, two are allowed:
        // the entries at counts 0 and 1 pick, and the one at 2 exits.
        _skillsPickedOnStart++;
        _pickSkillTransition?.Invoke();
    }

    public void OnExit() { }
}
