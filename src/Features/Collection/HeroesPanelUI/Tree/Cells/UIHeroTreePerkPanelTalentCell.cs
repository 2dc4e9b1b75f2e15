/*
 * Fills a node's cell with a talent's icon and name, and explains the talent in a bubble on a
 * click.
 */
using Brimvale.Common.Heroes;
using Brimvale.Engine.Interface;

namespace Brimvale.UI.HeroesPanel;

public sealed class UIHeroTreePerkPanelTalentCell : AUIHeroTreePerkPanelNodeCell
{
    Image _talentIcon;
    Text _nameText;

    /// <summary>
    /// Requires a talent node, or the cast throws.
    /// </summary>
    ITalentTreePerkDefinition Talent => (ITalentTreePerkDefinition)Definition;

    protected override void Refresh() => (_talentIcon.Sprite, _nameText.Value) = (Talent.GetIcon(), Talent.GetName(_texts));

    void BUTTON_TalentClicked() => Explain(Talent.GetDescription(_texts));
}
