/*
 * Turns a set of event flags into subscriptions on the battle listener, so that one parameterless
 * action runs on each event the set names. Subscribe splits the set into its flags, and
 * SubscribeTo maps each to a listener call, dropping the event's argument where there is one. A
 * flag added to the enum needs a case there, or subscribing with it throws.
 */
using EventType = Brimvale.Features.Battle.GearPassives.ConditionalAttributesProcessor.EventType;

namespace Brimvale.Features.Battle.GearPassives;

/// <summary>Runs an action on the battle events that a set of flags names.</summary>
public sealed class ConditionalStatAttributeEventHandler(BattleListener listen)
{
    public void Subscribe(EventType eventType, Action action)
    {
        foreach (var flag in Enum.GetValues<EventType>())
        {
            // HasFlag is true of zero for any set, so without the first test a zero member would
            // reach the default case and throw.
            if (flag != 0 && eventType.HasFlag(flag)) SubscribeTo(flag, action);
        }
    }

    void SubscribeTo(EventType flag, Action action)
    {
        switch (flag)
        {
            case EventType.StarWave: listen.WaveStart(action); break;
            case EventType.EndWave: listen.WaveEnd(action); break;
            case EventType.StarSubWave: listen.FightStart(action); break;
            case EventType.EndSubWave: listen.FightEnd(action); break;
            case EventType.BeforeDamageInstanceResolved: listen.BeforeHit(_ => action()); break;
            case EventType.AfterDamageInstanceResolved: listen.AfterHit(_ => action()); break;
            case EventType.BeforeTakeDamage: listen.BeforeWound(_ => action()); break;
            case EventType.AfterTakeDamage: listen.AfterWound(_ => action()); break;
            case EventType.TargetKilled: listen.Kill(_ => action()); break;
            case EventType.StartChapterBattle: listen.ChapterStart(action); break;
            case EventType.SkillCardPicked: listen.CardPicked(_ => action()); break;
            default: throw new ArgumentOutOfRangeException(nameof(flag), $"Invalid event type {flag}");
        }
    }
}
