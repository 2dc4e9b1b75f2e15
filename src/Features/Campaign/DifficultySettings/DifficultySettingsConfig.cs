using Brimvale.Engine.Definitions;

namespace Brimvale.Features.DifficultySettings;

public sealed class DifficultySettingsConfig : Definition
{
    /// <summary>The health points that one point of armour is worth.</summary>
    public float ArmorInfluence = 16.66f;

    /// <summary>Enemies fight with the stats of their definitions in every chapter.</summary>
    public bool TestWithoutScalers;

    public bool UseTestChapter;

    /// <summary>Room for another curve of the chapters' power. It is empty: the planned one counts the pets already.</summary>
    List<float> _hackedPetsRequiredPowerPerChapter = [];

    public IReadOnlyList<float> GetHackedPetsRequiredPowerPerChapter() => _hackedPetsRequiredPowerPerChapter;

    protected override void OnLoaded()
    {
        if (ArmorInfluence <= 0) throw new InvalidDataException("ArmorInfluence must be above 0");
    }
}
