using Brimvale.Common.Cheats;
using Brimvale.Common.SkillCards;
using Brimvale.Common.Tutorial;
using Brimvale.Engine;
using Brimvale.Engine.Interface;
using Brimvale.Features.Battle.Pantheon;

namespace Brimvale.Testing;

/// <summary>How a league match went.</summary>
/// <param name="Wave">The wave in which the first hero fell.</param>
/// <param name="VictoryWaves">Those that the winner met alone.</param>
/// <param name="Seconds">As a player would have spent them, without any time to think.</param>
/// <param name="Cards">The cards that both sides bought.</param>
public sealed record LeagueResult(bool IsWon, int Wave, int VictoryWaves, double Seconds, string Cards, string OpponentsCards);

/// <summary>Plays a league match through its screens, and chooses cards as the opponent does.</summary>
public sealed class LeaguePlayer(TestGame game)
{
    const float LongestMatchSeconds = 1800;
    const int FramesBetweenLooks = 6;

    /// <summary>Longer than it takes to deal the next card.</summary>
    const double SecondsUntilDealt = 0.4;

    readonly PantheonBattleLevelBehaviour _match = game.GetMatch();
    readonly PantheonBotCardPicker _taste = new(game.Get<IPantheonBattleConfig>(), game.GetMatch(),
        game.GetMatch().PlayerLaneLevelBehaviour, game.Get<ITutorialService>(), game.Get<IPantheonCheatsService>(),
        game.World.Random, game.World.Log);

    int _cardsSeen;
    double _lastCardSeenAt;

    /// <summary>Takes any hex that it can pay.</summary>
    public bool PicksAtRandom { get; init; }

    IPantheonLaneLevelBehaviour Lane => _match.PlayerLaneLevelBehaviour;

    PantheonPlayerSkills Skills => Lane.PantheonPlayerSkills;

    public LeagueResult PlayMatch()
    {
        var (start, wave) = (game.World.Clock.RealTime, 0);
        PlayUntil(() =>
        {
            if (!_match.IsBonusWave) wave = _match.WaveNumber;
            return _match.IsOver;
        });
        return new LeagueResult(_match.CurrentState is PantheonWinState, wave, _match.IsBonusWave ? _match.WaveNumber : 0,
            game.World.Clock.RealTime - start, CardsOf(Lane), CardsOf(_match.OpponentLaneLevelBehaviour));
    }

    public void PlayUntil(Func<bool> condition) => game.RunUntil(() =>
    {
        if (game.World.Clock.Frame % FramesBetweenLooks == 0 && _match.CurrentState is PantheonSelectSkillState) TryChoose();
        return condition();
    }, LongestMatchSeconds);

    static string CardsOf(IPantheonLaneLevelBehaviour lane) => string.Join(' ', lane.PantheonLaneBattleService.GetAcquiredSkillCardIds());

    void TryChoose()
    {
        // The opponent's cards lie there as well when he plays them.
        var cards = game.World.FindAll<UIPantheonSkillItem>()
            .Where(item => item.GetComponentInParent<PantheonLaneSelectSkillPanel>() is { CanChoose: true })
            .Where(item => game.Player.CanPress(ButtonOf(item))).ToList();
        if (cards.Count != _cardsSeen) (_cardsSeen, _lastCardSeenAt) = (cards.Count, game.World.Clock.RealTime);
        if (cards.Count == 0 || game.World.Clock.RealTime - _lastCardSeenAt < SecondsUntilDealt) return;

        var payable = cards.Select(item => item.Skill).Where(Skills.IsSkillCardAffordable).ToList();
        if ((_match.IsHeroCardsSelection ? ChooseHeroCard(payable) : ChooseHex(payable)) is { } choice)
        {
            _taste.RegisterPickedHexCardGroup(choice);
            game.Player.Press(ButtonOf(cards.Find(item => item.Skill == choice)!));
        }
        else if (game.Player.CanPress("skip"))
        {
            game.Player.Press(Skills.NumberOfRerollsMade == 0 && game.Player.CanPress("reroll") ? "reroll" : "skip");
        }
    }

    ISkillCardDefinition? ChooseHeroCard(List<ISkillCardDefinition> cards)
    {
        var health = (float)(Lane.PlayerBehavior.GetCurrentHealth() / Lane.PlayerBehavior.GetMaxHealth());
        var pick = _taste.PickCard(new SkillSelectionData(cards, IsSelectingAllSkillsForRv: false, []), isHeroCardsSelection: true, health,
            _match.WaveNumber, Skills.ExperienceBalls, opponentEnergy: 0, isBotLane: false, [], Skills.IsSkillCardAffordable,
            Skills.GetSkillCardPrice);
        return pick.BuySkillsData?.SkillsToBuy.FirstOrDefault();
    }

    ISkillCardDefinition? ChooseHex(List<ISkillCardDefinition> cards)
    {
        if (PicksAtRandom) return game.World.Random.PickOrNone(cards);

        var scores = cards.ToDictionary(card => card, card =>
            _taste.EvaluateCardsScore([card], isBotLane: false, Skills.GetSkillCardPrice));
        var best = scores.Values.DefaultIfEmpty().Max();
        return best > 0 ? game.World.Random.PickOrNone(cards.Where(card => scores[card] == best)) : null;
    }

    static Box ButtonOf(UIPantheonSkillItem item) => item.Object.FindChild("card")!.GetComponent<Box>()!;
}
