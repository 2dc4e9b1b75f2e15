/*
 * Creates hits and holds the services that their steps use. Each hit keeps a reference to its
 * factory and reads Strategy when it is resolved, so a replaced strategy also applies to hits made
 * earlier but not yet resolved.
 */
using Brimvale.Common.DifficultySettings;
using Brimvale.Common.Localization;
using Brimvale.Common.WorldTextPopups;

namespace Brimvale.Features.Battle.Units;

public sealed partial class DamageInstance
{
    /// <summary>Makes the hits of one battle.</summary>
    public sealed class Factory(
        DamageTagsDefinitionsProvider tags,
        IDamageNumbersService numbers,
        IWorldTextPopupsService texts,
        IDifficultySettingsService difficulty,
        ILocalizationService localization,
        BattleTranslationsContainer translations,
        IBattleDeckVFXService deckEffects,
        InGameEventsContainer events,
        AttackablesContainer attackables,
        IRandom random)
    {
        /// <summary>The order of a hit's steps; a game mode with rules of its own replaces it.</summary>
        public IDamageInstanceStrategy Strategy { get; set; } = new MainDamageInstanceStrategy();

        /// <summary>
        /// Passes the constructor's parameters on to DamageInstance, which could not reach them
        /// otherwise.
        /// </summary>
        internal DamageTagsDefinitionsProvider Tags => tags;
        internal IDamageNumbersService Numbers => numbers;
        internal IWorldTextPopupsService Texts => texts;
        internal IDifficultySettingsService Difficulty => difficulty;
        internal ILocalizationService Localization => localization;
        internal BattleTranslationsContainer Translations => translations;
        internal IBattleDeckVFXService DeckEffects => deckEffects;
        internal InGameEventsContainer Events => events;
        internal AttackablesContainer Attackables => attackables;
        internal IRandom Random => random;

        /// <summary>
        /// Source, target and damage are still to be filled in before ResolveDamage.
        /// </summary>
        public DamageInstance Create() => new(this);

        /// <summary>
        /// Setting Source also sets the stats and the attack number; with a null source, stats fall
        /// back to their defaults. The tags go into a new list of the hit's own.
        /// </summary>
        public DamageInstance Create(AttackableBehaviour? source, AttackableBehaviour target, BigFloat damage,
            params ReadOnlySpan<DamageTagDefinition> damageTags) =>
            new(this) { Source = source, Target = target, Damage = damage, DamageTags = [.. damageTags] };
    }
}
