using Brimvale.Engine.Definitions;
using Brimvale.Engine.Injection;

namespace Brimvale.Engine.Templates;

/// <summary>Makes the value of one field for one instance.</summary>
delegate object? ValueSource(ValueContext context);

/// <summary>
/// What a value may need when it is made: services, definitions and the objects and components of its template's instance.
/// </summary>
sealed class ValueContext(Container container, object[] slots, DefinitionLibrary? definitions = null)
{
    public Container Container => container;
    public object[] Slots => slots;
    public DefinitionLibrary Definitions => definitions ??= container.Resolve<DefinitionLibrary>();
}
