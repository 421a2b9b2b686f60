using Oravine.Model;
using static Oravine.Core.LMLocalization;

namespace Oravine.Game;

/// <summary>A moon, on which a city may stand.</summary>
internal sealed class MoonInfo(LMMoon moon) : OrbitInfo
{
    public override object About => moon;
    protected override object Kind => moon.Name;

    protected override void Build()
    {
        Panel.Title = moon.Name;
        ShowSign("Icon_Moon");
        Panel.AddButton(StringForKey("Examine %@", moon.Name), () => Stage.Open(() => new ExamineCityViewController(moon)));
    }
}
