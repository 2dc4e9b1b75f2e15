/*
 * Adds only a type of its own to the base activator.
 */
using Brimvale.UI.Widgets;

namespace Brimvale.UI.CardUpgrades;

public sealed class UICardsLibraryCheatButtonActivator : UICheatButtonActivator;
