using Brimvale.Common.Heroes;
using Brimvale.Common.Units;
using Brimvale.Engine.Interface;

namespace Brimvale.UI.Units;

/// <summary>Shows a hero as a still picture.</summary>
public sealed class UIUnitPortraitDisplay : Component
{
    Image _portraitImage;   // a Portrait crops it to head, face or bust

    public void DisplayUnit(IDisplayableUnitDefinition definition)
    {
        if (definition is IHeroDefinition hero)
        {
            UIUnitsUtilities.DisplayHeroIllustrationAsync(_portraitImage, hero).LogFailure();
            return;
        }
        var id = definition.GetDisplayUnitDefinitionId();
        Log.Error($"UIHeroPortraitDisplay: The provided definition is not a hero definition. Definition ID: {id}");
    }
}
