/*
 * Supplies single yes-or-no tests of a league match for choosing cards. Each reads the match from
 * the context it is given, and IsMet changes no field, so one instance can judge both sides. The
 * chance test and the majority test also need a service, which Construct must have handed over
 * before the first IsMet. The majority test runs the conditions of other cards in turn, so tests
 * can nest.
 */
using Brimvale.Common.SkillCards;
using Brimvale.Engine.Definitions;

namespace Brimvale.Common.Pantheon;

public sealed class PantheonAiPickingAlwaysTrueCondition : PantheonAiPickingCondition
{
    public override bool IsMet(PantheonAiPickingContext context) => true;
}

public sealed class PantheonAiPickingAlwaysFalseCondition : PantheonAiPickingCondition
{
    public override bool IsMet(PantheonAiPickingContext context) => false;
}

/// <summary>Compares a stat of the one hero with a stat of the other.</summary>
public sealed class PantheonAiPlayerAttributeVsOpponentAttributeCondition : PantheonAiPickingCondition
{
    StatAttribute _playerAttribute;
    ComparisonType _comparisonType;
    StatAttribute _opponentAttribute;

    public override bool IsMet(PantheonAiPickingContext context) =>
        _comparisonType.Holds(context.PlayerStatsContainer[_playerAttribute], context.OpponentStatsContainer[_opponentAttribute]);
}

public sealed class PantheonAiPickingWaveCondition : PantheonAiPickingCondition
{
    int _waveNumberToCompare = 5;
    ComparisonType _comparisonType;

    public override bool IsMet(PantheonAiPickingContext context) => _comparisonType.Holds(context.WaveNumber, _waveNumberToCompare);
}

/// <summary>Holds so many times in a hundred, drawn anew each time.</summary>
public sealed class PantheonAiPickingRandomPercentCondition : PantheonAiPickingCondition
{
    float _percentThreshold = 50;

    IRandom _random;

    void Construct(IRandom random) => _random = random;

    /// <summary>
    /// The bound belongs to the hits: with a threshold of 50, a draw of 50 holds and one of 50.1
    /// doesn't.
    /// </summary>
    public override bool IsMet(PantheonAiPickingContext context) => _random.Range(0f, 100f) <= _percentThreshold;
}

/// <summary>The opponent has played more than half of these cards, and each in a situation that now is one's own.</summary>
public sealed class PantheonAiPickingMajorityCardsActivatedOnOpponentAndTrueOnMe : PantheonAiPickingCondition
{
    List<string> _cardDefinitionIds = [];

    DefinitionLibrary _library;

    void Construct(DefinitionLibrary library) => _library = library;

    public override bool IsMet(PantheonAiPickingContext context)
    {
        var mirrored = context.Mirrored;
        // An id that the library doesn't hold as a PantheonAttributeSkillCard doesn't count. A
        // card without conditions does, and a null condition is taken as met.
        var fitting = _cardDefinitionIds.Where(context.OpponentActivatedCardIds.Contains)
            .Count(id => _library.TryGet<PantheonAttributeSkillCard>(id, out var card)
                && card.AiPickingConditions.All(condition => condition == null || condition.IsMet(mirrored)));
        // Whole-number division keeps this a strict majority: 4 ids need 3 fitting cards, and 5
        // also need 3. An empty list gives 0 > 0, so the condition fails.
        return fitting > _cardDefinitionIds.Count / 2;
    }
}
