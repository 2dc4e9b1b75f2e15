using Brimvale.Common.Gear;

namespace Brimvale.Features.PlayerScout;

// The members of other features' saves that the server shows to strangers. Any of them may be missing or out of range.

sealed record ScoutedChapters(int TopCompletedChapterLevel, string? EquippedHeroId);

sealed record ScoutedLevel(int CurrentLevel);

sealed record ScoutedHeroes(List<ScoutedHero?>? Heroes);

sealed record ScoutedHero(string? Id, string? DefinitionId, int Level);

sealed record ScoutedGear(List<ScoutedPiece?>? GearItems, List<ScoutedSlot?>? GearSlots, List<ScoutedSGradePiece?>? SGradeItems);

sealed record ScoutedPiece(string? DescriptionId, int Rarity, bool IsEquipped);

sealed record ScoutedSGradePiece(string? DefinitionId, int EnchantmentLevel, bool IsEquipped);

sealed record ScoutedSlot(GearSlotType SlotType, int Level);
