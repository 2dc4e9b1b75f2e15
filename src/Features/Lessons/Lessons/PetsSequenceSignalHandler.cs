/*
 * Walks the player from the Heroes tab to the pets, then through summoning, the first slot and the
 * mine, as far as each is still needed. Before a step that costs something, or after equipping,
 * MakeAffordable tops up what the player lacks. The pointers come by signal: one highlighter for
 * the pets button, which can be broken off, and one shared by the later steps.
 */
using System.Collections;
using Brimvale.Common.Costs;
using Brimvale.Common.GameConfigs.Configs;
using Brimvale.Common.GameFlow;
using Brimvale.Common.Pets;
using Brimvale.Common.PlayerLevel;
using Brimvale.Launcher.GameFlow.Signals;
using Brimvale.Launcher.GameFlow.UI;

namespace Brimvale.Features.Lessons;

/// <summary>Hatches a pet, puts it into its nest and ends in the mine. Steps that are done are left out, with their gifts.</summary>
public sealed class PetsSequenceSignalHandler(LessonStage stage, IPlayerLevelService levels, IPetsService pets, IPetsSummonService summons,
    IPetEggsService eggs, IPetFoodService food, GameConfig config) : LessonHandler<QueryPetsSequenceSignal, RunPetsSequenceSignal>(stage)
{
    readonly Highlighter<Action<Action<bool>>> _petsButton = new();
    readonly Highlighter<Action<Action>> _element = new();

    protected override bool IsDue =>
        !Tutorial.GetIsPetsCompleted() && levels.HasUnlocked(FeatureEnum.Pets) && Tutorial.GetIsHeroesCompleted();

    protected override void ListenToMore()
    {
        Listen<SetPetsHighlightTabSignal>(signal => HighlightTab = signal.Delegate);
        Listen<SetPetsBreakableHighlightSignal>(signal => _petsButton.Routine = signal.Delegate);
        Listen<SetPetsHighlightSignal>(signal => _element.Routine = signal.Delegate);
    }

    protected override IEnumerator Teach(RunPetsSequenceSignal signal)
    {
        (_petsButton.Routine, _element.Routine) = (null, null);
        Block();
        yield return PointAtTab(EMainMenuPanels.Heroes, signal.SequenceTrigger);
        yield return PointWith(_petsButton);
        // Breaking off at the button ends the lesson before any gift is handed out.
        if (!WasPressed) yield break;
        if (pets.OwnedPets.Count == 0)
        {
            // The eggs must be there before the pointer, or the player might be led to a summon
            // that can't be paid.
            MakeAffordable(summons.GetSummonCost(EPetsSummonType.SmallPetEggs), missing => eggs.AddAmount(missing));
            yield return PointWith(_element);
        }
        // Skipped when there are no slots, which also keeps the index 0 below within range.
        if (pets.AllSlots.Count > 0 && pets.EquippedPets.Count == 0)
        {
            yield return PointWith(_element);
            yield return PointWith(_element);
            // Relies on the two steps above having filled the first slot; if it is still empty,
            // the lesson fails with an exception.
            var pet = pets.AllSlots[0].EquippedPet
                ?? throw new InvalidOperationException("First pet slot should be equipped at this tutorial step. Check your pipeline");
            MakeAffordable(pet.CopyCostInfoForLevelUp, pet.AddCopies);
            MakeAffordable(pet.PetFoodCostInfoForLevelUp, missing => food.AddAmount(missing));
        }
        if (config.MiningConfig is { IsEnabled: true, PlaceInPetsScreen: true }) yield return PointWith(_element);
    }

    protected override void MarkAsTaught() => Tutorial.SetIsPetsCompleted(true);

    static void MakeAffordable(ICostInfo? cost, Action<int> give)
    {
        // Gives only the difference: a cost of 10 with 7 in hand gives 3, while 12 in hand makes
        // it -2 and gives nothing. A null cost gives nothing either.
        if (cost != null && (int)(cost.GetRequiredAmount() - cost.GetAvailableAmount()) is > 0 and var missing) give(missing);
    }
}
