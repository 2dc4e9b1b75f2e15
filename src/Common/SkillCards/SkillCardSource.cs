namespace Brimvale.Common.SkillCards;

/// <summary>The name under which a card's modifiers and passives are filed on the hero: "cm_edge_2" for that card's second pick.</summary>
public static class SkillCardSource
{
    public static string Of(string cardId, int number) => $"{cardId}_{number}";

    /// <summary>True for the bare identifier and for any of its numbered sources.</summary>
    public static bool IsOfCard(string? source, string cardId) =>
        source != null && source.StartsWith(cardId, StringComparison.Ordinal) && source.AsSpan(cardId.Length) switch
        {
            [] => true,
            ['_', .. var number] => uint.TryParse(number, out _),
            _ => false,
        };
}
