using Brimvale.ScriptableVariables;

namespace Brimvale.Common.SeasonPass;

/// <summary>Raised with the amount by which a quest has advanced.</summary>
public sealed class QuestEvent : TemplateEvent<BigFloat>;

/// <summary>Raised to take the player where a quest can be done.</summary>
public sealed class QuestGoToEvent : TemplateEvent;
