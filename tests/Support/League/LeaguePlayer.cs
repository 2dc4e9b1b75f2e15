using Brimvale.Common.Cheats;
using Brimvale.Engine.Interface;
using Brimvale.Features.Battle.Pantheon;

namespace Brimvale.Testing;

/// <summary>How a league match went.</summary>
/// <param name="Wave">The wave in which the first hero fell.</param>
/// <param name="VictoryWaves">Those that the winner met alone.</param>
/// <param name="Seconds">As a player would have spent them, without any time to think.</param>
/// <param name="Choices">The hex cards that the player's side bought.</param>
/// <param name="OpponentsChoices">The same of the other side, if it was played as well.</param>
public sealed record LeagueResult(bool IsWon, int Wave, int VictoryWaves, double Seconds, IReadOnlyList<HexChoice> Choices,
    IReadOnlyList<HexChoice> OpponentsChoices);

/// <summary>Plays a league match through its screens, and chooses cards as the opponent does.</summary>
/// <param name="playsBothSides">Also chooses the opponent's cards.</param>
/// <param name="picksAtRandom">Takes any hex that it can pay.</param>
public sealed class LeaguePlayer(TestGame game, bool playsBothSides = false, bool picksAtRandom = false)
{
    const float LongestMatchSeconds = 1800;
    const int FramesBetweenLooks = 6;

    /// <summary>Longer than it takes to deal the next card.</summary>
    const double SecondsUntilDealt = 0.4;

    readonly PantheonBattleLevelBehaviour _match = game.GetMatch();
    readonly LeagueBuyer _player = new(game, game.GetMatch().PlayerLaneLevelBehaviour, picksAtRandom);
    readonly LeagueBuyer _opponent = new(game, game.GetMatch().OpponentLaneLevelBehaviour, picksAtRandom);

    int _cardsSeen;
    double _lastCardSeenAt;

    /// <summary>The opponent chooses second.</summary>
    LeagueBuyer Buyer => _match.OpponentLaneLevelBehaviour is PantheonLaneLevelBehaviour { CurrentState: LaneSelectSkillState }
        ? _opponent
        : _player;

    public LeagueResult PlayMatch()
    {
        var (start, wave) = (game.World.Clock.RealTime, 0);
        PlayUntil(() =>
        {
            if (!_match.IsBonusWave) wave = _match.WaveNumber;
            return _match.IsOver;
        });
        return new LeagueResult(_match.CurrentState is PantheonWinState, wave, _match.IsBonusWave ? _match.WaveNumber : 0,
            game.World.Clock.RealTime - start, _player.Choices, _opponent.Choices);
    }

    public void PlayUntil(Func<bool> condition)
    {
        game.Get<IPantheonCheatsService>().SelectSkillsForBotInMainMode = playsBothSides;
        game.RunUntil(() =>
        {
            if (game.World.Clock.Frame % FramesBetweenLooks == 0 && _match.CurrentState is PantheonSelectSkillState) TryChoose();
            return condition();
        }, LongestMatchSeconds);
    }

    void TryChoose()
    {
        // The opponent's cards lie there as well when he plays them.
        var cards = game.World.FindAll<UIPantheonSkillItem>()
            .Where(item => item.GetComponentInParent<PantheonLaneSelectSkillPanel>() is { CanChoose: true })
            .Where(item => game.Player.CanPress(ButtonOf(item))).ToList();
        if (cards.Count != _cardsSeen) (_cardsSeen, _lastCardSeenAt) = (cards.Count, game.World.Clock.RealTime);
        if (cards.Count == 0 || game.World.Clock.RealTime - _lastCardSeenAt < SecondsUntilDealt) return;

        if (Buyer.Choose(cards.Select(item => item.Skill), _match.IsHeroCardsSelection) is { } choice)
            game.Player.Press(ButtonOf(cards.Find(item => item.Skill == choice)!));
        else if (game.Player.CanPress("skip"))
            game.Player.Press(Buyer.Skills.NumberOfRerollsMade == 0 && game.Player.CanPress("reroll") ? "reroll" : "skip");
    }

    static Box ButtonOf(UIPantheonSkillItem item) => item.Object.FindChild("card")!.GetComponent<Box>()!;
}
