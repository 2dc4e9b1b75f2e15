/*
 * Judges both sides of a match with a list of tests for each and joins the two verdicts into one.
 * The sealed conditions only choose the lists and say what a test reads: a stat against a fixed
 * value, two stats of one hero, or the cards played. They pass this as predicates to the generic
 * IsMet of the base class, which applies the operators. A change to its rules therefore reaches
 * all of these conditions.
 */
using Brimvale.Common.SkillCards;

namespace Brimvale.Common.Pantheon;

/// <summary>A list of tests for each side. A side without tests plays no part, and without any the condition holds.</summary>
public abstract class PantheonAiPickingOnBothSidesCondition : PantheonAiPickingCondition
{
    /// <summary>
    /// All is 0, so an operator that is left unset asks for every test, or for both lists.
    /// </summary>
    EConditionOperatorType _operatorForPlayerConditions;
    EConditionOperatorType _operatorBetweenLists;
    EConditionOperatorType _operatorForOpponentConditions;

    protected bool IsMet<T>(List<T> playerTests, Predicate<T> holdsForPlayer, List<T> opponentTests, Predicate<T> holdsForOpponent)
    {
        bool Player() => Test(playerTests, _operatorForPlayerConditions, holdsForPlayer);
        bool Opponent() => Test(opponentTests, _operatorForOpponentConditions, holdsForOpponent);
        // Empty lists are sorted out before Test sees them, because there All would give true and
        // Any false. An empty player list under Any would otherwise sink the whole condition when
        // both lists must hold, even with the opponent's tests met.
        if (playerTests.Count == 0) return opponentTests.Count == 0 || Opponent();
        if (opponentTests.Count == 0) return Player();
        // The verdicts are local functions, so the opponent's tests run only if the player's
        // verdict hasn't settled the result.
        return _operatorBetweenLists == EConditionOperatorType.Any ? Player() || Opponent() : Player() && Opponent();
    }

    static bool Test<T>(List<T> tests, EConditionOperatorType operatorType, Predicate<T> holds) =>
        operatorType == EConditionOperatorType.All ? tests.TrueForAll(holds) : tests.Exists(holds);
}

/// <summary>Compares stats of the heroes with fixed values.</summary>
public sealed class PantheonAiPickingAttributesCondition : PantheonAiPickingOnBothSidesCondition
{
    List<Precondition> _playerAttributeConditions = [];
    List<Precondition> _opponentAttributeConditions = [];

    public override bool IsMet(PantheonAiPickingContext context) => IsMet(
        _playerAttributeConditions, test => test.IsMetBy(context.PlayerStatsContainer[test.Attribute]),
        _opponentAttributeConditions, test => test.IsMetBy(context.OpponentStatsContainer[test.Attribute]));
}

/// <summary>Compares stats of one hero with each other.</summary>
public sealed class PantheonAiPickingAttributeVsAttributeCondition : PantheonAiPickingOnBothSidesCondition
{
    List<PreconditionStatVsStat> _playerAttributeConditions = [];
    List<PreconditionStatVsStat> _opponentAttributeConditions = [];

    public override bool IsMet(PantheonAiPickingContext context) => IsMet(
        _playerAttributeConditions, test => test.IsMetBy(context.PlayerStatsContainer),
        _opponentAttributeConditions, test => test.IsMetBy(context.OpponentStatsContainer));
}

public sealed class PreconditionStatVsStat
{
    public StatAttribute Attribute1;
    public ComparisonType ComparisonType;
    public StatAttribute Attribute2;

    /// <summary>
    /// Both values come from the same container, and Attribute1 is passed as the first operand, so
    /// swapping the two turns an ordering comparison round.
    /// </summary>
    public bool IsMetBy(RuntimeStatsContainer stats) => ComparisonType.Holds(stats[Attribute1], stats[Attribute2]);
}

/// <summary>Looks for cards that the sides have played.</summary>
public sealed class PantheonAiPickingHasActivatedCards : PantheonAiPickingOnBothSidesCondition
{
    List<string> _checkOnPlayerCardDefinitionIds = [];
    List<string> _checkOnOpponentCardDefinitionIds = [];

    /// <summary>
    /// One play of a card is enough. With two ids listed for the player and only the first played,
    /// Any holds and All fails.
    /// </summary>
    public override bool IsMet(PantheonAiPickingContext context) => IsMet(
        _checkOnPlayerCardDefinitionIds, context.PlayerActivatedCardIds.Contains,
        _checkOnOpponentCardDefinitionIds, context.OpponentActivatedCardIds.Contains);
}
