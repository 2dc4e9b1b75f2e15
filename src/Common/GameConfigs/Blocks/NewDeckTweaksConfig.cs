/*
 * Holds independent switches with different defaults: the card selection starts off, the others
 * on.
 */
namespace Brimvale.Common.GameConfigs.Configs;

/// <summary>Details of the new decks.</summary>
public sealed class NewDeckTweaksConfig
{
    public bool UseRarityMaterialsForHeroCards = true;
    public bool UseNewDecksCardSelection;
    public bool UseNewDecksTakeAll = true;
}
