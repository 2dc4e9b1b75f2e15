using Brimvale.Common.SkillCards;

namespace Brimvale.Features.Battle.Pantheon;

public enum EPantheonTutorialHexCardSlotMode { Category = 0, SpecificCard = 1 }

/// <summary>The three cards that one side is offered in a wave of the first match.</summary>
public sealed class PantheonTutorialHexCardsWaveConfig
{
    int _waveNumber = 1;
    PantheonTutorialHexCardSlotConfig _leftSlot = new();
    PantheonTutorialHexCardSlotConfig _centerSlot = new();
    PantheonTutorialHexCardSlotConfig _rightSlot = new();

    public int WaveNumber => _waveNumber;
    public PantheonTutorialHexCardSlotConfig LeftSlot => _leftSlot;
    public PantheonTutorialHexCardSlotConfig CenterSlot => _centerSlot;
    public PantheonTutorialHexCardSlotConfig RightSlot => _rightSlot;
}

/// <summary>A certain card, or any of a category.</summary>
public sealed class PantheonTutorialHexCardSlotConfig
{
    EPantheonTutorialHexCardSlotMode _slotMode;
    SkillCategory _category = SkillCategory.HexTroopManipulation;
    SkillBase? _specificCardDefinitionId;

    public EPantheonTutorialHexCardSlotMode SlotMode => _slotMode;
    public SkillCategory Category => _category;
    public ISkillCardDefinition? SpecificCard => _specificCardDefinitionId;
}
