/*
 * Draws the bodies of four heroes as fragments of SVG and files them in Drawings under names such
 * as tansy-tail. Register runs one method per hero, which has HeroParts.Arms make the limbs in the
 * hero's colours and then adds a body, a head and what sets the hero apart. Hero finds head and
 * arms by its Key, so the name before the dash must equal that Key. The heads have no eyes or
 * mouth, since Hero lays those over them. Ids such as f and k recur with other contents, so two
 * fragments cannot be joined in one SVG document as they stand.
 */
namespace Mislaid.ArtPacker;

/// <summary>What makes each hero a creature of their own. All heads leave room for eyes and mouth at the same place.</summary>
static class HeroBodies
{
    /// <summary>
    /// The order of the heroes is free: their names begin differently, so none replaces a drawing
    /// of another.
    /// </summary>
    public static void Register(Drawings drawings)
    {
        Tansy(drawings);
        Pebble(drawings);
        Chubb(drawings);
        Kettle(drawings);
    }

    /// <summary>
    /// Unlike the other three, Tansy has no head drawn here: it is the fox icon less some shapes,
    /// picked out by the opening of their path data. Should the icon's paths change, those openings
    /// must change with them.
    /// </summary>
    static void Tansy(Drawings drawings)
    {
        // Colours go in without the number sign, which the template in Arms adds.
        HeroParts.Arms(drawings, "tansy", "8DF7D8", "1F8F95", "FFCB74", "E8692B");
        // The pale tip repeats the first curve of the tail exactly, so that their outer edges
        // coincide; change that curve in both paths. The root, about x 11 and y 22 to 29,
        // surrounds the tail joint that Hero puts at 10, 26, so a swinging tail stays attached.
        drawings.Define("tansy-tail", """
        <defs>
          <radialGradient id="tl" cx="0.62" cy="0.3" r="0.8"><stop offset="0" stop-color="#FFB655"/><stop offset="0.6" stop-color="#F77B22"/><stop offset="1" stop-color="#C94E2E"/></radialGradient>
          <radialGradient id="tp" cx="0.7" cy="0.3" r="0.9"><stop offset="0" stop-color="#FFF8E4"/><stop offset="1" stop-color="#F0B7A4"/></radialGradient>
        </defs>
        <path d="M11 28.8 C3 31.6 -6.4 29 -8.6 21.8 C-9.4 19 -7.4 17 -4.8 18 C-1 19.4 4 20 10.6 22.4 Z" fill="url(#tl)"/>
        <path d="M-8.6 21.8 C-9.4 19 -7.4 17 -4.8 18 L-3.2 18.6 C-3.8 19.8 -3 20.4 -3.4 21.6 C-4.4 21.4 -4.6 22.8 -5.6 22.8 C-6 24 -7 23.6 -7.6 24.2 Z" fill="url(#tp)"/>
        """);
        // Later shapes cover earlier ones: the tunic hides the tops of the boots, the belt the
        // lower end of the strap, and the buckle the middle of the belt. The soles end at 28.4 +
        // 3.2 = 31.6, the height of the body joint in Hero. The feet of the other three heroes end
        // there too, and a new one's should, so that they share one ground.
        drawings.Define("tansy-body", """
        <defs>
          <radialGradient id="tunic" cx="0.7" cy="0.15" r="0.95"><stop offset="0" stop-color="#74F0CC"/><stop offset="0.5" stop-color="#23AEA0"/><stop offset="1" stop-color="#1B6B86"/></radialGradient>
          <radialGradient id="boot" cx="0.65" cy="0.1" r="1"><stop offset="0" stop-color="#C98455"/><stop offset="1" stop-color="#6A3544"/></radialGradient>
          <linearGradient id="strap" x1="0" y1="0" x2="0" y2="1"><stop offset="0" stop-color="#D0935A"/><stop offset="1" stop-color="#8A4B3C"/></linearGradient>
          <radialGradient id="buckle" cx="0.7" cy="0.2" r="1"><stop offset="0" stop-color="#FFE98A"/><stop offset="1" stop-color="#F0A21E"/></radialGradient>
        </defs>
        <rect x="9.6" y="25" width="5.8" height="6.4" rx="2.2" fill="url(#boot)"/><rect x="17" y="25" width="5.8" height="6.4" rx="2.2" fill="url(#boot)"/>
        <rect x="9.4" y="28.4" width="7" height="3.2" rx="1.6" fill="url(#boot)"/><rect x="17" y="28.4" width="7.2" height="3.2" rx="1.6" fill="url(#boot)"/>
        <path d="M10.4 13 H21.6 C23.4 17 24.4 22 24 26.2 C24 27.2 23.4 27.6 22.6 27.6 H9.4 C8.6 27.6 8 27.2 8 26.2 C7.6 22 8.6 17 10.4 13 Z" fill="url(#tunic)"/>
        <path d="M9.2 16 L11.8 14 L22.9 22.9 L22.6 25 Z" fill="url(#strap)" opacity="0.9"/>
        <path d="M8 22.6 C13 24 19 24 24 22.6 L24.1 25 C19 26.5 13 26.5 7.9 25 Z" fill="url(#strap)"/>
        <rect x="13.8" y="22.7" width="4.4" height="4" rx="1.1" fill="url(#buckle)"/><rect x="15.1" y="23.9" width="1.8" height="1.6" rx="0.5" fill="#8A4B3C"/>
        """);

        // The icon's own dots and mouth make room for eyes and mouths that can change.
        drawings.Strip("tansy-head", "fox", "M19.562", "M11.982", "M19.809", "M12.229", "m15.17 23.953", "M15.977 23.64", "M16 23.64");
    }

    /// <summary>A long otter in a sailor's jersey, with a round stone.</summary>
    static void Pebble(Drawings drawings)
    {
        HeroParts.Arms(drawings, "pebble", "B9E6FF", "2E7FC8", "C08A62", "6E4038");
        // The outline is written twice, as the shape and as its clip, and both must change
        // together. The white band runs past the stone on either side, and the clip cuts it off at
        // the edge.
        drawings.Define("pebble-stone", """
        <defs><radialGradient id="p" cx=".66" cy=".2" r=".95"><stop offset="0" stop-color="#F4F6FF"/><stop offset=".45" stop-color="#A9B2CE"/><stop offset="1" stop-color="#5C6088"/></radialGradient>
        <clipPath id="k"><path d="M3 18 C2 10 10 5 18 5.4 C26 5.8 31 11 30 18 C29 25 23 28 15 27.4 C8 27 3.8 24 3 18 Z"/></clipPath></defs>
        <path d="M3 18 C2 10 10 5 18 5.4 C26 5.8 31 11 30 18 C29 25 23 28 15 27.4 C8 27 3.8 24 3 18 Z" fill="url(#p)"/>
        <path clip-path="url(#k)" d="M1 22 C10 24 20 14 31 15" fill="none" stroke="#fff" stroke-width="3.4" opacity=".9"/>
        """);
        // The tail reaches to about x -12, outside the box but inside the picture, as do Chubb's
        // tail and Kettle's shell. Its root lies around the joint at 10, 26.
        drawings.Define("pebble-tail", """
        <defs><radialGradient id="t" cx=".7" cy=".2" r="1"><stop offset="0" stop-color="#B87A56"/><stop offset=".6" stop-color="#8A5240"/><stop offset="1" stop-color="#54303C"/></radialGradient></defs>
        <path d="M12 30 C2 33 -8 30.6 -11 21.6 C-12.4 17 -12.2 12.4 -11 9 C-10.4 7.4 -8.8 7.6 -8.4 9 C-7 16 -2 22.4 11 23 Z" fill="url(#t)"/>
        """);
        // The jersey reaches down to 25 and the fur begins at 23, so no gap shows between them.
        // The stripes are 4.2 apart and 2.1 thick, which makes stripe and gap equal, and the clip
        // trims them to the jersey. They are curves in one path for a reason besides looks: the
        // gradient is measured by the path's bounding box, and a single level line has a box
        // without height, on which it would not paint.
        drawings.Define("pebble-body", """
        <defs>
          <radialGradient id="f" cx=".7" cy=".1" r="1"><stop offset="0" stop-color="#B87A56"/><stop offset="1" stop-color="#5E3640"/></radialGradient>
          <radialGradient id="j" cx=".7" cy=".1" r="1"><stop offset="0" stop-color="#FFFFFF"/><stop offset=".6" stop-color="#E4EEFA"/><stop offset="1" stop-color="#9FB4DC"/></radialGradient>
          <radialGradient id="b" cx=".7" cy=".1" r="1"><stop offset="0" stop-color="#5FB4F2"/><stop offset="1" stop-color="#2A5CB0"/></radialGradient>
          <clipPath id="k"><path d="M10.8 9 H21.2 C22.8 13.4 24 19 23.8 25 H8.2 C8 19 9.2 13.4 10.8 9 Z"/></clipPath>
        </defs>
        <path d="M8.2 23 H23.8 C24 26 23.6 28.4 22.6 29.4 H9.4 C8.4 28.4 8 26 8.2 23 Z" fill="url(#f)"/>
        <rect x="7.6" y="28" width="8.4" height="3.6" rx="1.8" fill="url(#f)"/><rect x="16.6" y="28" width="8.6" height="3.6" rx="1.8" fill="url(#f)"/>
        <path d="M10.8 9 H21.2 C22.8 13.4 24 19 23.8 25 H8.2 C8 19 9.2 13.4 10.8 9 Z" fill="url(#j)"/>
        <path clip-path="url(#k)" d="M6 15.4 Q16 17.4 26 15.4 M6 19.6 Q16 21.6 26 19.6 M6 23.8 Q16 25.8 26 23.8" fill="none" stroke="url(#b)" stroke-width="2.1"/>
        """);
        // The ears come first, so that the skull covers their inner edge. The nose ends at 22.9,
        // just above the corners of hero-smile at 23.5, and its sides stay between the eyes; keep
        // that room when moving it.
        drawings.Define("pebble-head", """
        <defs>
          <radialGradient id="f" cx=".68" cy=".12" r="1"><stop offset="0" stop-color="#CB8E66"/><stop offset=".5" stop-color="#96593F"/><stop offset="1" stop-color="#5E3640"/></radialGradient>
          <radialGradient id="c" cx=".6" cy=".1" r="1"><stop offset="0" stop-color="#FFF3DC"/><stop offset=".6" stop-color="#F2D2AE"/><stop offset="1" stop-color="#C98E84"/></radialGradient>
          <radialGradient id="n" cx=".6" cy=".15" r="1"><stop offset="0" stop-color="#7A5468"/><stop offset="1" stop-color="#33203C"/></radialGradient>
          <clipPath id="k"><path d="M16 7 C24.4 7 30.4 12.2 30.6 19.8 C30.8 26.4 24 30.2 16 30.2 C8 30.2 1.2 26.4 1.4 19.8 C1.6 12.2 7.6 7 16 7 Z"/></clipPath>
        </defs>
        <circle cx="4.6" cy="11" r="3.5" fill="url(#f)"/><circle cx="27.4" cy="11" r="3.5" fill="url(#f)"/><circle cx="4.8" cy="11.4" r="1.7" fill="#5E3640"/><circle cx="27.2" cy="11.4" r="1.7" fill="#5E3640"/>
        <path d="M16 7 C24.4 7 30.4 12.2 30.6 19.8 C30.8 26.4 24 30.2 16 30.2 C8 30.2 1.2 26.4 1.4 19.8 C1.6 12.2 7.6 7 16 7 Z" fill="url(#f)"/>
        <path clip-path="url(#k)" d="M0 22.4 C3 20.6 7 21.4 9.4 20.2 C11.6 17.8 20.4 17.8 22.6 20.2 C25 21.4 29 20.6 32 22.4 V32 H0 Z" fill="url(#c)"/>
        <path d="M13 20.4 C13 18.8 14.2 18.3 16 18.3 C17.8 18.3 19 18.8 19 20.4 C19 21.8 17.1 22.9 16 22.9 C14.9 22.9 13 21.8 13 20.4 Z" fill="url(#n)"/>
        <g fill="#8A5240"><circle cx="7.6" cy="23.6" r=".5"/><circle cx="6" cy="25" r=".5"/><circle cx="8.4" cy="25.6" r=".5"/><circle cx="24.4" cy="23.6" r=".5"/><circle cx="26" cy="25" r=".5"/><circle cx="23.6" cy="25.6" r=".5"/></g>
        """);
    }

    /// <summary>A chipmunk in dungarees, with his cheeks full and his tail above his head.</summary>
    static void Chubb(Drawings drawings)
    {
        // Sleeve and paw get the same two colours, so the arm looks bare, as befits dungarees.
        // Kettle's arms are done the same way.
        HeroParts.Arms(drawings, "chubb", "FFDFA6", "D9803C", "FFDFA6", "D9803C");
        // The light stripe is an open stroke laid along the middle of the tail, not bound to its
        // outline by a clip, so it has to be redrawn by hand if the tail bends otherwise.
        drawings.Define("chubb-tail", """
        <defs><radialGradient id="t" cx=".7" cy=".15" r="1"><stop offset="0" stop-color="#E8A062"/><stop offset=".5" stop-color="#B8663C"/><stop offset="1" stop-color="#6A3544"/></radialGradient>
        <linearGradient id="l" x1="1" y1="0" x2="0" y2="1"><stop offset="0" stop-color="#FFE2AC"/><stop offset="1" stop-color="#E0A070"/></linearGradient></defs>
        <path d="M12 29.6 C2 32 -8.6 28 -9.2 17 C-9.6 9 -5.2 5.4 -5.4 .6 C-5.6 -1.8 -7.4 -1.8 -9.2 -2.4 C-13.4 -3.8 -13.6 -10.8 -8.6 -13.2 C-2.6 -15.8 3 -11 3.2 -3 C3.4 4 -.8 8 .2 14 C1 18 6 19.6 12 19.6 Z" fill="url(#t)"/>
        <path d="M4 25.6 C-2.2 25 -5.4 20 -5 14 C-4.6 8 -.8 4 -1 -1.6 C-1.2 -6.4 -4 -9.4 -7.8 -8.4" fill="none" stroke="url(#l)" stroke-width="2.3" stroke-linecap="round"/>
        """);
        // The dungarees overlap the fur by .2 at the sides and the bottom, so that no rim of fur
        // shows beneath them. Fur stays visible above the bib, which begins at 17.
        drawings.Define("chubb-body", """
        <defs>
          <radialGradient id="f" cx=".7" cy=".1" r="1"><stop offset="0" stop-color="#FFE6B8"/><stop offset="1" stop-color="#E09A58"/></radialGradient>
          <radialGradient id="d" cx=".7" cy=".1" r="1"><stop offset="0" stop-color="#C58AF2"/><stop offset=".5" stop-color="#8A4FC0"/><stop offset="1" stop-color="#54308A"/></radialGradient>
          <radialGradient id="g" cx=".7" cy=".2" r="1"><stop offset="0" stop-color="#FFE98A"/><stop offset="1" stop-color="#F0A21E"/></radialGradient>
        </defs>
        <rect x="7.4" y="28" width="8.6" height="3.6" rx="1.8" fill="url(#f)"/><rect x="16.4" y="28" width="8.8" height="3.6" rx="1.8" fill="url(#f)"/>
        <path d="M10 14 H22 C25.6 18 27 22.4 26 26.6 C25.6 28.6 24.6 29.4 23 29.4 H9 C7.4 29.4 6.4 28.6 6 26.6 C5 22.4 6.4 18 10 14 Z" fill="url(#f)"/>
        <path d="M5.8 23 C8 23.6 9.6 23 10.4 21.4 V17 H21.6 V21.4 C22.4 23 24 23.6 26.2 23 C26.4 24.4 26.2 25.6 26 26.6 C25.6 28.6 24.6 29.6 23 29.6 H9 C7.4 29.6 6.4 28.6 6 26.6 C5.8 25.6 5.6 24.4 5.8 23 Z" fill="url(#d)"/>
        <circle cx="12" cy="20.4" r="1.1" fill="url(#g)"/><circle cx="20" cy="20.4" r="1.1" fill="url(#g)"/>
        <path d="M13 23.2 H19 V25.6 C19 27 18 27.6 16 27.6 C14 27.6 13 27 13 25.6 Z" fill="#54308A" opacity=".55"/>
        """);
        // The markings of one side are drawn once, as m, and used twice: the second use turns x
        // into 32 - x, so 3 becomes 29 and the face is even about x 16. The pale patch reaches x
        // 14.4 and so lies behind the whole eye at 12.05. The cheeks come after the markings and
        // cover their lower edge, and the clip keeps both within the head.
        drawings.Define("chubb-head", """
        <defs>
          <radialGradient id="f" cx=".66" cy=".1" r="1"><stop offset="0" stop-color="#FFCB7E"/><stop offset=".5" stop-color="#EE9A4C"/><stop offset="1" stop-color="#B8583C"/></radialGradient>
          <radialGradient id="c" cx=".62" cy=".1" r="1"><stop offset="0" stop-color="#FFFAEC"/><stop offset=".6" stop-color="#FFE4BC"/><stop offset="1" stop-color="#E8A078"/></radialGradient>
          <radialGradient id="e" cx=".6" cy=".2" r="1"><stop offset="0" stop-color="#FFC0A0"/><stop offset="1" stop-color="#E0705A"/></radialGradient>
          <clipPath id="k"><path d="M16 6.4 C22.6 6.4 26.8 10.4 27.6 15 C31.6 15.8 34.2 19 34 23 C33.8 28 28.6 30.6 23.4 30 C20.6 30.8 11.4 30.8 8.6 30 C3.4 30.6 -1.8 28 -2 23 C-2.2 19 .4 15.8 4.4 15 C5.2 10.4 9.4 6.4 16 6.4 Z"/></clipPath>
          <g id="m"><path d="M14 14.6 C13 11.4 8 10.6 3 14.6 C6 20 10 22 14.4 20.6 Z" fill="#FFEFCC"/><path d="M13.4 12.6 C10.4 9.8 6.4 10.2 3.4 13.4 L3 15.4 C6.6 12.6 10 12 13.4 12.6 Z" fill="#8A4638"/></g>
        </defs>
        <circle cx="7" cy="8.4" r="4.2" fill="url(#f)"/><circle cx="25" cy="8.4" r="4.2" fill="url(#f)"/><circle cx="7.2" cy="8.8" r="2.3" fill="url(#e)"/><circle cx="24.8" cy="8.8" r="2.3" fill="url(#e)"/>
        <path d="M16 6.4 C22.6 6.4 26.8 10.4 27.6 15 C31.6 15.8 34.2 19 34 23 C33.8 28 28.6 30.6 23.4 30 C20.6 30.8 11.4 30.8 8.6 30 C3.4 30.6 -1.8 28 -2 23 C-2.2 19 .4 15.8 4.4 15 C5.2 10.4 9.4 6.4 16 6.4 Z" fill="url(#f)"/>
        <g clip-path="url(#k)"><path d="M13.8 5 H18.2 L17 14.6 H15 Z" fill="#7A3C3A"/><use href="#m"/><use href="#m" transform="translate(32 0) scale(-1 1)"/>
        <path d="M-3 23 C-2 18 6.4 17.6 10 21.6 C12 19.6 20 19.6 22 21.6 C25.6 17.6 34 18 35 23 V32 H-3 Z" fill="url(#c)"/></g>
        <path d="M13.8 20.6 C13.8 19.4 15 19.2 16 19.2 C17 19.2 18.2 19.4 18.2 20.6 C18.2 21.8 16.8 22.6 16 22.6 C15.2 22.6 13.8 21.8 13.8 20.6 Z" fill="#5A2A3C"/>
        """);
    }

    /// <summary>An old turtle with his house on his back.</summary>
    static void Kettle(Drawings drawings)
    {
        HeroParts.Arms(drawings, "kettle", "D8F28A", "4FA050", "D8F28A", "4FA050");
        // The chimney is turned about the shell's own centre, 5, 12, so it points straight out
        // from it at any angle. Its foot reaches to -3 while the shell's top is at -5, and the
        // shell, drawn later, hides the joint. The clip repeats the circle, so a new radius
        // belongs in both.
        drawings.Define("kettle-shell", """
        <defs>
          <radialGradient id="s" cx=".62" cy=".2" r=".9"><stop offset="0" stop-color="#E0A86A"/><stop offset=".55" stop-color="#A8643E"/><stop offset="1" stop-color="#5E3040"/></radialGradient>
          <linearGradient id="b" x1="1" y1="0" x2="0" y2="1"><stop offset="0" stop-color="#FF9A78"/><stop offset="1" stop-color="#A83A48"/></linearGradient>
          <radialGradient id="w" cx=".6" cy=".3" r=".9"><stop offset="0" stop-color="#FFFBD0"/><stop offset="1" stop-color="#FFB93A"/></radialGradient>
          <clipPath id="k"><circle cx="5" cy="12" r="17"/></clipPath>
        </defs>
        <g transform="rotate(-24 5 12)"><rect x="1" y="-13" width="7.4" height="10" fill="url(#b)"/><rect x="0" y="-14.4" width="9.4" height="3" rx="1.2" fill="#8E3040"/></g>
        <circle cx="5" cy="12" r="17" fill="url(#s)"/>
        <path clip-path="url(#k)" d="M-12 3 L-5 0 L2 4 L9 -2 M-5 0 L-3 -8 M-12 18 L-5 16 L-2 22 L-6 30 M2 4 L3 14 L-2 22" fill="none" stroke="#6A3544" stroke-width="1.2" opacity=".8"/>
        <circle cx="-4.6" cy="7.4" r="4.6" fill="#6A3544"/><circle cx="-4.6" cy="7.4" r="3.5" fill="url(#w)"/><path d="M-4.6 3.8 V11 M-8.2 7.4 H-1" stroke="#6A3544" stroke-width="1"/>
        """);
        // The lines on the belly have no clip, unlike Pebble's stripes: their ends at 7.6 and 24.4
        // are set to meet the outline and must move with it.
        drawings.Define("kettle-body", """
        <defs>
          <radialGradient id="g" cx=".7" cy=".1" r="1"><stop offset="0" stop-color="#C4E66A"/><stop offset="1" stop-color="#3F8A4A"/></radialGradient>
          <radialGradient id="p" cx=".7" cy=".1" r="1"><stop offset="0" stop-color="#FFF3C4"/><stop offset=".6" stop-color="#F2D084"/><stop offset="1" stop-color="#C08A50"/></radialGradient>
        </defs>
        <rect x="7.8" y="24" width="7" height="7.6" rx="2.6" fill="url(#g)"/><rect x="17" y="24" width="7.2" height="7.6" rx="2.6" fill="url(#g)"/>
        <path d="M10.4 13 H21.6 C24.4 17 25.4 22 24.6 26 C24.2 28 23 28.6 21.6 28.6 H10.4 C9 28.6 7.8 28 7.4 26 C6.6 22 7.6 17 10.4 13 Z" fill="url(#p)"/>
        <path d="M16 17 V28.4 M7.6 20 Q16 22 24.4 20 M7.6 24.4 Q16 26.4 24.4 24.4" fill="none" stroke="#B07A48" stroke-width=".9" opacity=".8"/>
        """);
        // The nostrils fit between the inner edges of the eyes, 13.5 and 18.5, and above the
        // middle of the moustache, which is in kettle-hair.
        drawings.Define("kettle-head", """
        <defs>
          <radialGradient id="f" cx=".66" cy=".1" r="1"><stop offset="0" stop-color="#E4F89A"/><stop offset=".45" stop-color="#A2D45A"/><stop offset="1" stop-color="#3F8A4A"/></radialGradient>
        </defs>
        <path d="M16 3.4 C23.4 3.4 27.6 9 27.4 16 C29 18.6 29 24 26.4 27 C23.6 30 8.4 30 5.6 27 C3 24 3 18.6 4.6 16 C4.4 9 8.6 3.4 16 3.4 Z" fill="url(#f)"/>
        <g fill="#3F6A3A"><ellipse cx="14.4" cy="19.4" rx=".6" ry=".8"/><ellipse cx="17.6" cy="19.4" rx=".6" ry=".8"/></g>
        """);
        // Brows and moustache are apart from the head because Hero lays the hair last, over eyes
        // and mouth; as part of the head they would be covered by them. The moustache hides the
        // top of the smile and leaves its lower part in view. The right brow is the left one with
        // x taken from 32, written out by hand, so a change to one is needed in both.
        drawings.Define("kettle-hair", """
        <defs><radialGradient id="w" cx=".6" cy=".1" r="1"><stop offset="0" stop-color="#FFFFFF"/><stop offset="1" stop-color="#C8C0DC"/></radialGradient></defs>
        <path d="M7 15.4 C6.4 11.4 9 9.6 11.6 10 C14.2 10.2 15.2 12.4 14.6 14.2 C12 13.6 9.6 13.8 7 15.4 Z M25 15.4 C25.6 11.4 23 9.6 20.4 10 C17.8 10.2 16.8 12.4 17.4 14.2 C20 13.6 22.4 13.8 25 15.4 Z" fill="url(#w)"/>
        <path d="M16 21 C13 20 8.6 20.8 5.4 25 C8.4 26 13.4 25.6 16 23.4 C18.6 25.6 23.6 26 26.6 25 C23.4 20.8 19 20 16 21 Z" fill="url(#w)"/>
        """);
    }
}
