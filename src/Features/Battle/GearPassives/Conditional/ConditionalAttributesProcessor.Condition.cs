namespace Brimvale.Features.Battle.GearPassives;

// The words in which a template writes the condition.
public sealed partial class ConditionalAttributesProcessor
{
    public enum ConditionComparisonType
    {
        Equal,
        Greater,
        Less,
        GreaterOrEqual,
        LessOrEqual,

        /// <summary>The watched stat is a multiple of the threshold.</summary>
        TriggerWithInterval,
    }

    [Flags]
    public enum EventType
    {
        None = 0,
        StarWave = 1,
        EndWave = 2,
        StarSubWave = 4,
        EndSubWave = 8,
        BeforeDamageInstanceResolved = 16,
        AfterDamageInstanceResolved = 32,
        BeforeTakeDamage = 64,
        AfterTakeDamage = 128,
        TargetKilled = 256,
        StartChapterBattle = 512,
        SkillCardPicked = 1024,
    }

    /// <summary>Turns a percentage into a flat amount that is that share of another stat, such as a heal by maximum health.</summary>
    public sealed class OverrideValueSourceStatAttribute
    {
        public bool OverrideStatSourceValue;
        public StatAttribute? StatAttribute;
    }

    public sealed class ConditionData
    {
        public enum EConditionType
        {
            None,
            Event,
            StatAttributeComparison,

            /// <summary>The modifier counts once for each whole time that the threshold goes into the watched stat.</summary>
            StatAttributeRelative,
        }

        public EConditionType ConditionType;

        /// <summary>The events that add one modifier.</summary>
        public EventType ApplyEventType;

        /// <summary>The events that remove them all.</summary>
        public EventType RemoveEventType;

        /// <summary>The watched stat. It must not be the one that gets the modifier.</summary>
        public StatAttribute? ConditionStatAttribute;

        public StatAttribute? CompareStatAttribute;

        /// <summary>Holds the percentage of <see cref="CompareStatAttribute"/> to compare with.</summary>
        public StatAttribute? StatCompareValueMultiplierAttribute;

        /// <summary>Compares with that percentage instead of the threshold.</summary>
        public bool CompareWithStatAttribute;

        /// <summary>Holds the threshold.</summary>
        public StatAttribute? ConditionValueAttribute;

        public ConditionComparisonType ConditionComparisonType;

        /// <summary>Every change that passes the comparison adds one more modifier, and none is removed.</summary>
        public bool IsAccumulative;

        /// <summary>Below one there is no limit.</summary>
        public int MaxStacks = -1;
    }
}
