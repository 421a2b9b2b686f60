using Oravine.Engine;

namespace Oravine.Game;

/// <summary>How a plate changes under the pointer and when it can't be pressed. While pressed it is half as bright.</summary>
public sealed record ButtonLook(Drawing Usual, Drawing Touched, Drawing Disabled)
{
    public static readonly ButtonLook Plate =
        new(Shapes.Plate(Glass.Button), Shapes.Plate(Glass.TouchedButton), Shapes.Plate(Glass.Locked));

    /// <summary>For the way out below a list of plates.</summary>
    public static readonly ButtonLook Clear =
        new(Shapes.Plate(Glass.Empty), Shapes.Plate(Glass.TouchedButton), Shapes.Plate(Glass.Locked));

    public static readonly Tint Half = new(0.5f, 0.5f, 0.5f);

    public void SetOn(TRButton button, Image plate)
    {
        plate.Drawing = Usual;
        button.StateChanged += state =>
        {
            plate.Drawing = state switch
            {
                ButtonState.Disabled => Disabled,
                ButtonState.Highlighted => Touched,
                _ => Usual,
            };
            plate.FadeTint(state == ButtonState.Pressed ? Half : Tint.White, 0);
            button.Label?.FadeTint(state switch
            {
                ButtonState.Disabled => LMColors.OnLocked,
                ButtonState.Pressed => Half,
                _ => Tint.White,
            }, 0);
        };
    }
}
