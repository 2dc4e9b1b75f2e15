/*
 * Keeps the skill cards picked in a battle in two lists, permanent cards with a level and
 * temporary ones with the turns left. AcquireSkill and RevokeSkill ask the definition for its kind
 * and hand it to the matching method, which finds the entry by definition id and changes, adds or
 * drops it. ReduceTempSkillsDuration counts down the temporary list and is meant to run once a
 * turn.
 */
using System.ComponentModel.DataAnnotations;

namespace Brimvale.Common.SkillCards;

/// <summary>A card that lasts the whole battle; the level is how often it was picked.</summary>
public sealed class AcquiredSkillCardData(string skillCardId, int level)
{
    public string SkillCardId = skillCardId;
    [Range(0, 999)] public int Level = level;
}

/// <summary>A card that lasts for so many more turns.</summary>
public sealed class AcquiredTempSkillCardData(string skillCardId, int duration)
{
    public string SkillCardId = skillCardId;
    public int Duration = duration;
}

/// <summary>The cards picked in one battle, in the order of their first pick.</summary>
public sealed class SkillCardDataContainer
{
    public List<AcquiredSkillCardData> AcquiredSkillCards = [];
    public List<AcquiredTempSkillCardData> AcquiredTempSkillCards = [];

    public void AcquireSkill(ISkillCardDefinition definition)
    {
        if (definition.IsTemporarySkill()) AcquireTempSkill(definition);
        else AcquirePermanentSkill(definition);
    }

    public void AcquirePermanentSkill(ISkillCardDefinition definition)
    {
        // A repeated pick raises the entry in place, so the card keeps its position: the first
        // pick adds level 1, the third makes it 3.
        if (FindPermanent(definition.GetDefinitionId()) is { } card) card.Level++;
        else AcquiredSkillCards.Add(new(definition.GetDefinitionId(), 1));
    }

    public void AcquireTempSkill(ISkillCardDefinition definition)
    {
        // Turns add up: a card of 3 turns picked again with 2 left has 5.
        if (FindTemporary(definition.GetDefinitionId()) is { } card) card.Duration += definition.GetDuration();
        else AcquiredTempSkillCards.Add(new(definition.GetDefinitionId(), definition.GetDuration()));
    }

    public void RevokeSkill(ISkillCardDefinition definition)
    {
        if (definition.IsTemporarySkill()) RevokeTempSkill(definition);
        else RevokePermanentSkill(definition);
    }

    public void RevokePermanentSkill(ISkillCardDefinition definition)
    {
        // A card that isn't held is left alone. Level 2 drops to 1 and stays, level 1 drops to 0
        // and the entry goes.
        if (FindPermanent(definition.GetDefinitionId()) is { } card && --card.Level <= 0) AcquiredSkillCards.Remove(card);
    }

    public void RevokeTempSkill(ISkillCardDefinition definition)
    {
        if (FindTemporary(definition.GetDefinitionId()) is { } card && --card.Duration <= 0) AcquiredTempSkillCards.Remove(card);
    }

    /// <summary>One turn passes. Returns the cards that ran out, the latest pick first.</summary>
    public List<string> ReduceTempSkillsDuration()
    {
        var expired = new List<string>();
        // Runs backwards because RemoveAt moves later entries down; a forward loop would skip the
        // one after each removal.
        for (var i = AcquiredTempSkillCards.Count - 1; i >= 0; i--)
        {
            // The turn is taken off before the test, so a card with 1 turn left runs out in this
            // call.
            if (--AcquiredTempSkillCards[i].Duration > 0) continue;
            expired.Add(AcquiredTempSkillCards[i].SkillCardId);
            AcquiredTempSkillCards.RemoveAt(i);
        }

        return expired;
    }

    public void ClearAcquiredSkills()
    {
        AcquiredSkillCards.Clear();
        AcquiredTempSkillCards.Clear();
    }

    public List<string> GetAcquiredSkillCardIds() =>
        [.. AcquiredSkillCards.Select(card => card.SkillCardId), .. AcquiredTempSkillCards.Select(card => card.SkillCardId)];

    /// <summary>
    /// A temporary card counts as 1 however many turns it has left, and a card not held as 0.
    /// </summary>
    public int GetSkillCardActivationCount(string id) => FindPermanent(id)?.Level ?? (FindTemporary(id) == null ? 0 : 1);
    public int GetTempSkillCardDuration(string id) => FindTemporary(id)?.Duration ?? 0;

    /// <summary>
    /// The acquire methods add an entry only when this search finds none, which keeps ids unique
    /// within a list.
    /// </summary>
    AcquiredSkillCardData? FindPermanent(string id) => AcquiredSkillCards.Find(card => card.SkillCardId == id);
    AcquiredTempSkillCardData? FindTemporary(string id) => AcquiredTempSkillCards.Find(card => card.SkillCardId == id);
}
