/*
 * Pairs the tone of a star break's text with that of its background.
 */
namespace Game;

public record StarBreakProfile(Tone StarBreakTextMaterial, Tone StarBreakBackgroundMaterial);
