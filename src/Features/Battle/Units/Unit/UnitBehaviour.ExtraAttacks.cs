using System.Collections;

namespace Brimvale.Features.Battle.Units;

// The action step of a turn: one pass over the actions, then the extra passes that chance and cards grant.
public sealed partial class UnitBehaviour
{
    const string TripleAttackSource = "tripleAttack";

    bool _isExecutingMultiAttack;

    /// <summary>An extra pass begins under the new-deck rules; carries the source that granted it.</summary>
    public event Action<string> OnMultiAttackProcessed = delegate { };

    public bool IsExecutingMultiAttack() => _isExecutingMultiAttack;

    public IEnumerator ActivateUnitActionsCoroutine()
    {
        yield return ActivateUnitActions();
        yield return TryProcessKilledUnitsEffects();

        List<string>? sources = null;
        var rolled = _config.NewDecksConfig.IsEnabled ? GetAdditionalAttacksCount_NEWDECKS(out sources) : GetAdditionalAttacksCount();

        // The stat is read anew before each pass, because hits may raise it.
        for (var pass = 0; pass < rolled + GetStat(SA.ExtraAttacksDuringHits) && HasOpponents; pass++)
        {
            ShowUnitEventText(pass switch { 0 => MultiAttackTemplateWT, 1 => TripleAttackTemplateWT, _ => ExtraAttackTemplateWT });
            _isExecutingMultiAttack = true;
            if (sources != null)
            {
                var source = pass < rolled ? GetMultiAttackSource(sources, pass) : GetSourceOfAttackDuringHits(pass - rolled);
                OnMultiAttackProcessed(source);
                BattleDeckVFXService.Trigger(source);
            }
            else if (pass < rolled)
            {
                FlashCards(SA.MultiAttackChance);
            }

            yield return ActivateUnitActions();
            yield return TryProcessKilledUnitsEffects();
            _isExecutingMultiAttack = false;
        }
    }

    /// <summary>Rolls the extra passes of one action step and uses up the consumable ones.</summary>
    public int GetAdditionalAttacksCount()
    {
        var count = (int)GetStat(SA.ExtraAttacksConsumable);
        SetStat(SA.ExtraAttacksConsumable, 0);
        if (World.Random.RollPercent(GetStat(SA.TripleAttackChance))) return count + 2;

        return World.Random.RollPercent(GetStat(SA.MultiAttackChance)) ? count + 1 : count;
    }

    /// <summary>The same under the new-deck rules, where every source of multi-attack chance is rolled on its own.</summary>
    public int GetAdditionalAttacksCount_NEWDECKS(out List<string> sources)
    {
        sources = [];
        foreach (var extra in GetStatModifiers(SA.ExtraAttacksConsumable, includeBaseValue: true))
        {
            for (var i = 0; i < extra.Value; i++) sources.Add(extra.SourceID ?? "");
        }

        SetStat(SA.ExtraAttacksConsumable, 0);
        if (World.Random.RollPercent(GetStat(SA.TripleAttackChance)))
        {
            sources.AddRange([TripleAttackSource, TripleAttackSource]);
            return sources.Count;
        }

        foreach (var chance in GetStatModifiers(SA.MultiAttackChance, includeBaseValue: true))
        {
            if (World.Random.RollPercent(chance.Value)) sources.Add(chance.SourceID ?? "");
        }

        return sources.Count;
    }

    public static string GetMultiAttackSource(List<string> sources, int index) =>
        sources.Count == 0 ? "" : sources[Math.Clamp(index, 0, sources.Count - 1)];

    string GetSourceOfAttackDuringHits(int index)
    {
        var modifiers = GetStatModifiers(SA.ExtraAttacksDuringHits);
        return modifiers.Count == 0 ? "" : modifiers[Math.Min(index, modifiers.Count - 1)].SourceID ?? "";
    }
}
