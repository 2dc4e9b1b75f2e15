/*
 * Describes the jokers of the game, one entry for each type with icon, name and upper limit, for
 * JokersService to look up.
 */
using Brimvale.Common.Jokers;
using Brimvale.Common.Localization;
using Brimvale.Engine.Definitions;

namespace Brimvale.Features.Jokers;

public sealed class JokersConfig : Definition
{
    List<JokerDefinition> _jokers = [];

    public IReadOnlyList<IJokerDefinition> Jokers => _jokers;
}

public sealed class JokerDefinition : IJokerDefinition
{
    JokerType _type;
    string _icon = "";
    StringWithTranslation _name = StringWithTranslation.Empty;

    public JokerType JokerType => _type;
    public string Icon => _icon;
    /// <summary>
    /// JokersService clamps to this, so a stored long stops at 2,147,483,647.
    /// </summary>
    public int Max => int.MaxValue;
    public StringWithTranslation Name => _name;
}
