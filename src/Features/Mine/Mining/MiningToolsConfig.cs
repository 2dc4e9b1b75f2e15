/*
 * Holds the tuning of the mining tools: their damage, icons, daily limits and animations, and the
 * price of a row in quick mining. The values are checked once they are loaded, and
 * MiningToolsService then looks tools up in the list by type.
 */
using Brimvale.Common.Mining;
using Brimvale.Engine.Definitions;

namespace Brimvale.Features.Mining;

public sealed class MiningToolsConfig : Definition
{
    List<MiningToolInfo> _miningToolInfos = [];
    int _amountOfPickaxeForRowInQuickMining;

    public IReadOnlyList<MiningToolInfo> GetMiningToolInfos() => _miningToolInfos;

    /// <summary>
    /// Only the pickaxe has a price per row. Other tools get int.MaxValue, which puts a row out of
    /// reach rather than making it free.
    /// </summary>
    public int GetAmountOfToolForRowInQuickMining(MiningToolType toolType) =>
        toolType == MiningToolType.Pickaxe ? _amountOfPickaxeForRowInQuickMining : int.MaxValue;

    /// <summary>
    /// The field starts at 0, so a definition that leaves it out is refused too.
    /// </summary>
    protected override void OnLoaded()
    {
        if (_amountOfPickaxeForRowInQuickMining < 1) throw new InvalidDataException("A row must cost at least one pickaxe.");
    }
}

public sealed class MiningToolInfo
{
    public MiningToolType ToolType;
    public int Damage;
    public string Icon = "";
    public MiningToolAnimationInfo? ToolAnimationInfo;

    /// <summary>What midnight tops it up to, before the guild's perk.</summary>
    public int MaxAmount;

    /// <summary>How many a day can be had for a video.</summary>
    public int MaxRVAmount;
}

public sealed class MiningToolAnimationInfo : IMiningToolAnimationInfo
{
    public string Drawing { get; init; } = "";
    public string? MovingPart { get; init; }
    public MiningToolMotion Motion { get; init; }
    /// <summary>
    /// The animation divides elapsed time by this, so it has to stay above zero.
    /// </summary>
    public float ActionSeconds { get; init; } = 1;
    public string ActionVFXParticle { get; init; } = "";
}
